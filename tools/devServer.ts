import { createServer } from "node:http";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { openSandbox } from "@sandbox/server/runtime/startSandbox";
import { createServer as createVite } from "vite";
import { contentOnDemand } from "./build/ensureContent";
import { serve } from "./serve";

const prepareSite = async () => {
  const http = createServer();
  const vite = createVite({
    appType: "mpa",
    // Any other loader writes a file beside the packages, and where those are linked, the watcher takes it for a change.
    configLoader: "native",
    server: { middlewareMode: true, ws: { server: http } },
  });
  const [{ middlewares }, prepareResource] = await Promise.all([vite, contentOnDemand()]);
  return { http, client: middlewares, prepareResource };
};
// The watcher restarts this process after a change to whatever it has imported.
const url = await serve(prepareSite, async () => ({ openSandbox, features: await loadFeatures() }));
console.log(`The UI gallery      ${url}/gallery.html`);
