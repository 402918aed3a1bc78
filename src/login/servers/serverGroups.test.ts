/*
 * Checks how servers are sorted into tabs and which picture marks them.
 */
import { expect, it } from "vitest";
import { type ServerEntry, ServerState } from "../service/protocol";
import { serverMark, serversIn } from "./serverGroups";

const server = (aid: number, s: number = ServerState.Open): ServerEntry => ({ id: aid, aid, an: `S${aid}`, s });
const numbers = (servers: ServerEntry[]) => servers.map(({ aid }) => aid);

it("counts a range in positions of the sorted list, highest first, and lists no server twice", () => {
  const all = [40, 10, 30, 30, 20].map((aid) => server(aid));
  // Sorted, the numbers are 10, 20, 30, 30, 40. Position 2 onwards drops the 10, the double 30
  // goes, and the rest is turned round.
  expect(numbers(serversIn({ si: 2, ei: 101 }, [], all))).toEqual([40, 30, 20]);
  expect(numbers(serversIn({ history: true }, all, []))).toEqual([40, 10, 30, 20]);
});

it.each([
  [server(246), "new_server"],
  [server(245), "hot_server"],
  [server(250, ServerState.Closed), "close_server"],
])("marks %o as %s", (entry, mark) => {
  expect(serverMark(entry, 250)).toBe(mark);
});
