/** What an upload answers: the address to show, and the name that forms send back. */
export type Uploaded = {fileUrl: string; filePath: string; fileName?: string}

/** A picture that travels inside a JSON body; `file` is its Base64 text. */
export type InlineUpload = {file: string; fileName: string; bucket: string; fold: string}
