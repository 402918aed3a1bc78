import type { Plugin } from "vite";

/** Gives the URL of the bundle. */
export function bundle(entry: string, ...plugins: Plugin[]): Promise<string>;
