import { once } from "node:events";
import type { IncomingMessage, RequestListener, Server, ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { FIRST_SCREEN_FOLDER } from "@sandbox/content/build/locations";
import { serveFile } from "@sandbox/server/runtime/net/serveFile";
import { isLater, PLAY_CLIENT } from "./build/partsOfPlay";

const LOOPBACK = "127.0.0.1";
const RESOURCE_PATH = "/resource/";
const RETRY_MS = 100;

/** Answers a request if it can, and gives whether it has. */
type TryToAnswer = (request: IncomingMessage, response: ServerResponse) => boolean;

export interface FirstScreen {
  url: string;
  /** Lets the player log in: what the first screen's files don't answer is tried here before it waits. */
  letIn(answerEarly: TryToAnswer): void;
  /** Lets the game's server answer from now on, also those who have been waiting for it. */
  handOver(): void;
}

/** Serves the login screens' files while all else is still being made. What can't be answered yet waits. */
export async function showFirstScreen(http: Server, port: number): Promise<FirstScreen> {
  let waiting: [IncomingMessage, ServerResponse][] = [];
  let answerEarly: TryToAnswer = () => false;
  const tryToAnswer: TryToAnswer = (request, response) => {
    const [path = ""] = request.url?.split("?") ?? [];
    const isServed =
      request.method === "GET" &&
      // It may be there before the code that it imports.
      !isLater(path) &&
      (path.startsWith(RESOURCE_PATH)
        ? serveFile(FIRST_SCREEN_FOLDER, path.slice(RESOURCE_PATH.length - 1), request, response)
        : serveFile(PLAY_CLIENT, path, request, response));
    return isServed || answerEarly(request, response);
  };
  const answer: RequestListener = (...exchange) => {
    if (!tryToAnswer(...exchange)) waiting.push(exchange);
  };
  const retrying = setInterval(() => {
    waiting = waiting.filter((exchange) => !tryToAnswer(...exchange));
  }, RETRY_MS);
  await once(http.on("request", answer).listen(port, LOOPBACK), "listening");
  const address = http.address() as AddressInfo;
  return {
    url: `http://${LOOPBACK}:${address.port}`,
    letIn(answer) {
      answerEarly = answer;
    },
    handOver() {
      clearInterval(retrying);
      http.off("request", answer);
      for (const exchange of waiting) http.emit("request", ...exchange);
    },
  };
}
