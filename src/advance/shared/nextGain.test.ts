import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { addGrowthOwner } from "./growthOwners";
import { getNextCapAddRateById, nextGain, starGain } from "./nextGain";
import { firstOf } from "./rules/cardAttrs";
import { rowOf } from "./rules/upgradeRows";
import { ToolManager } from "./ToolManager";

await startTestApp(defineFeature({ models: () => ({ tool: ToolManager.instance }) }));

it("gives the rise of a card's rate in whole percent, and none at the top", () => {
  const card = { tid: 1, name: "", desc: "", qua: 4, nbtype: 0, icon: 0 };
  vi.spyOn(TemplateManager, "getGoodsTempsById").mockReturnValue({
    ...card,
    masttype: SHIKIGAMI_CARDS,
    sontype: 1,
    p7: "1",
  });
  const riseAt = (star: number) => {
    vi.spyOn(App.tool, "getUpStarGrade").mockReturnValue(star);
    return getNextCapAddRateById(card.tid);
  };
  expect([1, 2, rowOf(SHIKIGAMI_CARDS, 1)?.maxgrade ?? 0].map(riseAt)).toEqual([60, 60, 0]);
});

it("goes by a card's own curve where it has one", () => {
  const sword = rowOf(NINE_SWORDS, 1);
  if (!sword) throw new Error("no such card");
  addGrowthOwner(NINE_SWORDS, { shownAttrs: ({ attrid }, star) => firstOf(attrid, 3 * star) });
  vi.spyOn(App.tool, "getUpStarGrade").mockReturnValue(2);
  expect(nextGain(sword)?.percent).toBe(100);
});

it("tells what a further star has added, which is less than the first one gave", () => {
  const wings = rowOf(153, 1);
  if (!wings) throw new Error("no such card");
  const [first, second, bothNext] = [starGain(wings, 0, 1), starGain(wings, 1, 2), starGain(wings, 1, 3)];
  expect([second.atk, bothNext.atk]).toEqual([first.atk / 2, first.atk]);
});
