import { createServer } from "node:http";
import { createServer as createVite } from "vite";
import { contentOnDemand } from "./build/ensureContent";
import { serve } from "./serve";

const url = await serve(async () => {
  const http = createServer();
  const vite = createVite({
    appType: "mpa",
    // Any other loader writes a file beside the packages, and where those are linked, the watcher takes it for a change.
    configLoader: "native",
    server: { middlewareMode: true, ws: { server: http } },
  });
  const [{ middlewares }, prepareResource] = await Promise.all([vite, contentOnDemand()]);
  return { http, client: middlewares, prepareResource };
});
console.log(`The UI gallery      ${url}/gallery.html`);
