import { once } from "node:events";
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import type { Page } from "@playwright/test";
import { serveFile } from "@sandbox/server/runtime/net/serveFile";
import { build } from "vite";
import { trimRenderer } from "../build/trimRenderer";
import { paths } from "../paths";
import { withPage } from "./withPage";

/** An isolated page gets a finer `performance.now()`. */
const ISOLATION = { "Cross-Origin-Opener-Policy": "same-origin", "Cross-Origin-Embedder-Policy": "require-corp" };

/**
 * Runs a script on the game's empty page (`#game`, and whatever content is built under `/resource/`), calls its
 * default export if it has one, and lends the page with the result.
 */
export async function withScriptPage<T>(script: string, use: (page: Page, result: unknown) => Promise<T>): Promise<T> {
  mkdirSync(paths.build, { recursive: true });
  const folder = mkdtempSync(join(paths.build, "page-"));
  const http = createServer((request, response) => {
    const { pathname } = new URL(request.url ?? "", "http://localhost");
    for (const [name, value] of Object.entries(ISOLATION)) response.setHeader(name, value);
    const root = pathname.startsWith("/resource/") ? paths.build : folder;
    if (!serveFile(root, pathname, request, response)) response.writeHead(404).end();
  });
  try {
    await buildPage(script, folder);
    await once(http.listen(0, "127.0.0.1"), "listening");
    return await withPage(async (page) => {
      await page.goto(`http://127.0.0.1:${(http.address() as AddressInfo).port}/`);
      return use(page, await page.evaluate(`import("/script.js").then((script) => script.default?.())`));
    });
  } finally {
    http.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

async function buildPage(script: string, outDir: string): Promise<void> {
  await build({
    configFile: false,
    root: paths.root,
    logLevel: "error",
    // What is drawn here is drawn by the same renderer as in the game.
    plugins: [trimRenderer],
    resolve: { alias: { "@": join(paths.root, "src") }, tsconfigPaths: true },
    build: {
      outDir,
      target: "es2022",
      minify: false,
      rolldownOptions: {
        input: script,
        preserveEntrySignatures: "allow-extension",
        output: { entryFileNames: "script.js" },
      },
    },
  });
  const gamePage = readFileSync(join(paths.root, "index.html"), "utf8");
  writeFileSync(join(outDir, "index.html"), gamePage.replace(/<(script|link rel="preload").*>/g, ""));
}
