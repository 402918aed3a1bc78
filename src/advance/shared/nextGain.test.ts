/*
 * Checks what a card's next star is worth, as a percentage, as attributes and as power. The star a
 * card has is set by mocking `App.tool`. Owners stay registered from test to test, and
 * `addGrowthOwner` throws on a member given twice, so the tests that add one use different type
 * codes.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { childSystem } from "@/child/model/childSystems";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { CardManager } from "./CardManager";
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
  // The curve gives 3, 6 and 9 for stars one to three. From star 2 the rise is 3, which is 100
  // percent of the first star's 3; measured against the present 6 it would be 50.
  addGrowthOwner(NINE_SWORDS, { shownAttrs: ({ attrid }, star) => firstOf(attrid, 3 * star) });
  vi.spyOn(App.tool, "getUpStarGrade").mockReturnValue(2);
  expect(nextGain(sword)?.percent).toBe(100);
});

it("tells what a further star has added, which is less than the first one gave", () => {
  const wings = rowOf(153, 1);
  if (!wings) throw new Error("no such card");
  // If the first star gave 10 attack, the second would add 5, and the second and third together
  // 10.
  const [first, second, bothNext] = [starGain(wings, 0, 1), starGain(wings, 1, 2), starGain(wings, 1, 3)];
  expect([second.atk, bothNext.atk]).toEqual([first.atk / 2, first.atk]);
});

it("counts what has waited for the next star", () => {
  const children = new CardManager(childSystem);
  addGrowthOwner(childSystem.types.card, { cards: children, star: (child) => children.getStarGrade(child) });
  // Points the tool at the record that `gainAt` writes, so that the tool and the owner tell the
  // same star.
  vi.spyOn(App.tool, "getUpStarGrade").mockImplementation((_type, child) => children.getStarGrade(child));
  const gainAt = (star: number) => {
    children.records.star[children.keyOf("star", 1)] = star;
    const child = rowOf(childSystem.types.card, 1);
    return child && nextGain(child)?.power;
  };
  // The order counts, as both calls write the same record. The step from star 2 to 3 has to bring
  // more power than that from 1 to 2.
  const [plain, withSkill] = [gainAt(1), gainAt(2)];
  expect(plain).toBeGreaterThan(0);
  expect(withSkill).toBeGreaterThan(plain ?? 0);
});
