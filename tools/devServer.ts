import { createServer } from "node:http";
import { createServer as createVite } from "vite";
import { ensureContent } from "./build/ensureContent";
import { serve } from "./serve";

await ensureContent();
const http = createServer();
const vite = await createVite({ appType: "mpa", server: { middlewareMode: true, ws: { server: http } } });
const url = await serve({ http, client: vite.middlewares });
console.log(`The UI gallery      ${url}/gallery.html`);
