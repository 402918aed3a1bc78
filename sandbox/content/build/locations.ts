import { join, resolve } from "node:path";
import { fileURLToPath } from "node:url";

export const PROJECT_ROOT = fileURLToPath(new URL("../../../", import.meta.url));
export const CONTENT_FOLDER = join(PROJECT_ROOT, "sandbox/content");
export const CLIENT_FOLDER = join(PROJECT_ROOT, "src");
export const BUILD_FOLDER = join(PROJECT_ROOT, ".build");
/** What the sandbox serves at "/resource/". */
export const RESOURCE_FOLDER = join(BUILD_FOLDER, "resource");
/** What the first screen needs of it, made ahead of all else. */
export const FIRST_SCREEN_FOLDER = join(BUILD_FOLDER, "first-screen");
/** Its texts and tables alone, for tests that need not wait for the pictures. */
export const TABLES_FOLDER = join(BUILD_FOLDER, "tables");
export const CACHE_FOLDER = resolve(process.env.CONTENT_CACHE || join(BUILD_FOLDER, "content-cache"));
