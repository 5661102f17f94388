// What Hermes and Expo offer on phones beyond React Native's own types.
declare const process: {env: Record<string, string | undefined>}
declare function btoa(bytes: string): string
declare function atob(base64: string): string
declare class TextDecoder {
  decode(bytes: ArrayBuffer | Uint8Array): string
}
declare class TextEncoder {
  encode(text: string): Uint8Array
}
declare const performance: {now(): number}
