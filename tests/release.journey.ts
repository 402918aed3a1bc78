import { once } from "node:events";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { join } from "node:path";
import type { Page } from "@playwright/test";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { serveFile } from "@sandbox/server/runtime/net/serveFile";
import { startSandbox } from "@sandbox/server/runtime/startSandbox";
import { build, type Rolldown } from "vite";
import { HangupRequest } from "@/world/drops/protocol";
import { skipPixels } from "../bench/skipPixels";
import { paths } from "../tools/paths";
import { run } from "../tools/run";
import { expect, journey } from "./driver";

/** A released build has no hook to ask where the button is that leaves the server screen. */
const ENTER_BUTTON = { x: 270, y: 768 };
/** This journey plays in real time, and only the time-out of the whole limits it. */
const PATIENTLY = { timeout: 0, intervals: [500] };

/** The login service, game server and resources of an operator, open to pages from elsewhere. */
async function startOutsideWorld() {
  const http = createServer((_request, response) => response.setHeader("Access-Control-Allow-Origin", "*"));
  const features = await loadFeatures();
  const client = join(paths.build, "no-client");
  return startSandbox({ http, client, features, resourceDir: paths.resources, databaseFile: ":memory:" });
}

async function startPageHost(folder: string): Promise<Server> {
  const host = createServer((request, response) => {
    if (!serveFile(folder, request.url?.split("?")[0] ?? "", request, response)) response.writeHead(404).end();
  });
  await once(host.listen(0, "127.0.0.1"), "listening");
  return host;
}

/** The sandbox's SDK as a host page would supply one. It names no resource root, so the build's holds. */
async function sdkScript(): Promise<string> {
  const [bundle] = (await build({
    configFile: false,
    logLevel: "error",
    resolve: { tsconfigPaths: true },
    define: { "import.meta.env.VITE_RESOURCE_ROOT": '""' },
    build: {
      write: false,
      lib: { entry: join(paths.root, "sandbox/platform/install.ts"), formats: ["iife"], name: "_" },
    },
  })) as Rolldown.RolldownOutput[];
  return bundle?.output[0].code ?? "";
}

function watch(page: Page) {
  const seen = { errors: [] as string[], isConnected: false, packsMet: 0, hasSecondWave: false };
  page.on("pageerror", (error) => seen.errors.push(String(error.stack)));
  page.on("console", (message) => {
    if (message.type() === "error" || /^Missing /.test(message.text())) seen.errors.push(message.text());
  });
  page.on("requestfinished", (request) => {
    seen.hasSecondWave ||= request.url().includes("second_wave.txt");
  });
  page.on("websocket", (socket) => {
    seen.isConnected = true;
    socket.on("framesent", ({ payload }) => {
      if (JSON.parse(String(payload))[0] === HangupRequest.drops) seen.packsMet++;
    });
  });
  return seen;
}

/** What a browser does to a tab that goes to the background. */
function hide(): void {
  window.requestAnimationFrame = () => 0;
  Object.defineProperty(document, "hidden", { value: true });
  document.dispatchEvent(new Event("visibilitychange"));
}

// Every other journey runs a build with the driver's hook and other chunks, on one origin and a stepped clock.
journey("a released build plays against services elsewhere, and fights on in a hidden tab", async ({ page }, info) => {
  journey.slow();
  const folder = info.outputPath("dist");
  const outside = await startOutsideWorld();
  const host = await startPageHost(folder);
  try {
    await run("vite", ["build", "--outDir", folder, "--logLevel", "warn"], {
      NODE_ENV: "production",
      VITE_LOGIN_SERVICE: `${outside.url}/login/`,
      VITE_RESOURCE_ROOT: `${outside.url}/resource/`,
    });
    const seen = watch(page);
    const until = async (isReached: () => boolean | Promise<boolean>) => {
      await expect.poll(async () => seen.errors.length > 0 || isReached(), PATIENTLY).toBe(true);
      expect(seen.errors).toEqual([]);
    };
    await page.addInitScript(await sdkScript());
    await skipPixels(page);
    await page.goto(`http://127.0.0.1:${(host.address() as AddressInfo).port}/?openId=veteran`);
    await until(async () => {
      if (!seen.isConnected) await page.mouse.click(ENTER_BUTTON.x, ENTER_BUTTON.y);
      return seen.isConnected;
    });
    await until(() => seen.packsMet > 0);

    // The first blow is yet to come, and so is the second wave.
    await page.evaluate(hide);
    await until(() => seen.hasSecondWave);
    const { packsMet } = seen;
    // One may have been on its way already.
    await until(() => seen.packsMet > packsMet + 1);
  } finally {
    await page.close();
    host.close();
    await outside.stop();
  }
});
