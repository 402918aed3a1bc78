import { fromLine, toLine } from "../lineText";
import type { Target } from "../Target";
import { callPageApi, type PageApi } from "./pageApi";

// The game's own connections are watched, and this is none of them.
const { WebSocket } = window;

/** Takes the driver's calls over a connection to it, at a fraction of what they cost through the browser's tools. */
export function openLine(url: string): void {
  const socket = new WebSocket(url);
  socket.onmessage = async ({ data }: MessageEvent<string>) => {
    const [id, name, args, wanted] = fromLine(data) as [number, keyof PageApi, unknown[], Target | undefined];
    const answer = callPageApi(name, args, wanted).then((answer) => toLine([id, answer]));
    socket.send(await answer.catch((error: Error) => toLine([id, { error: error.stack }])));
  };
}
