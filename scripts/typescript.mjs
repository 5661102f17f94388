// Node runs TypeScript as it stands, but resolves imports unlike the bundler: this adds "@/" and the ending.
import {registerHooks} from 'node:module'

const app = new URL('../App/', import.meta.url).href

registerHooks({
  resolve(specifier, context, next) {
    const ours = /^(@\/|\.)/.test(specifier) && !context.parentURL?.includes('/node_modules/')
    if (!ours || /\.(ts|m?js|json)$/.test(specifier)) return next(specifier, context)
    return next(`${specifier.replace(/^@\//, app)}.ts`, context)
  },
})
