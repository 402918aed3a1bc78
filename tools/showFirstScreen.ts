import { once } from "node:events";
import type { IncomingMessage, RequestListener, Server, ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { FIRST_SCREEN_FOLDER } from "@sandbox/content/build/locations";
import { serveFile } from "@sandbox/server/runtime/net/serveFile";
import { PLAY_CLIENT } from "./build/twoParts";

const LOOPBACK = "127.0.0.1";
const RESOURCE_PATH = "/resource/";

export interface FirstScreen {
  url: string;
  /** Lets the game's server answer from now on, also those who have been waiting for it. */
  handOver(): void;
}

/** Serves the first screen's files while the game's server is still loading. All other requests wait for that server. */
export async function showFirstScreen(http: Server, port: number): Promise<FirstScreen> {
  const waiting: [IncomingMessage, ServerResponse][] = [];
  const answer: RequestListener = (request, response) => {
    const [path = ""] = request.url?.split("?") ?? [];
    const isServed =
      request.method === "GET" &&
      (path.startsWith(RESOURCE_PATH)
        ? serveFile(FIRST_SCREEN_FOLDER, path.slice(RESOURCE_PATH.length - 1), request, response)
        : serveFile(PLAY_CLIENT, path, request, response));
    if (!isServed) waiting.push([request, response]);
  };
  await once(http.on("request", answer).listen(port, LOOPBACK), "listening");
  const address = http.address() as AddressInfo;
  return {
    url: `http://${LOOPBACK}:${address.port}`,
    handOver() {
      http.off("request", answer);
      for (const exchange of waiting) http.emit("request", ...exchange);
    },
  };
}
