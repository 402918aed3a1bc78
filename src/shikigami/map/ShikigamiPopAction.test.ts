/*
 * Runs four companions' small talk on the stepped clock and checks that their first lines do not
 * overlap. Showing a message is replaced by noting its time.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { GApp } from "@/core/GApp";
import { ticker } from "@/engine";
import { chatPops } from "../model/ChatPops";
import { ShikigamiPopAction } from "./ShikigamiPopAction";
import { ShikigamiVo } from "./ShikigamiVo";

await startTestApp(bareLayers);

it("lets every companion say its first line, one after the other", () => {
  const spokenAt: number[] = [];
  vi.spyOn(chatPops, "pick").mockReturnValue("好");
  vi.spyOn(ShikigamiPopAction.prototype, "showMsg").mockImplementation(() => void spokenAt.push(GApp.timer));
  const companions = [1, 2, 3, 4].map(() => ShikigamiPopAction.create({ x: 0, y: 0, heady: 50 }, new ShikigamiVo()));

  // 40 seconds are enough for all: the first lines fall due within 15, and three more waits of 5
  // end at about 30. A second line comes 60 seconds later at the earliest, so the count stays at
  // four.
  for (let ms = 0; ms < 40_000; ms += 100) {
    ticker.step(100);
    for (const companion of companions) companion.update();
  }

  const pauses = spokenAt.slice(1).map((time, index) => time - (spokenAt[index] ?? 0));
  expect(spokenAt).toHaveLength(4);
  expect(Math.min(...pauses)).toBeGreaterThanOrEqual(5000);
});
