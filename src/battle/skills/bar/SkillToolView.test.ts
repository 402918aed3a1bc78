/*
 * Checks the skill bar in a running arena: how a button follows a cooldown, and which skills get a
 * button. Time passes only in `ticker.step`.
 */
import { startArena } from "@tests/battle/arena";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { StageManager } from "@/core/StageManager";
import { ticker } from "@/engine";
import { SkillAttackVO } from "../../records/SkillAttackVO";
import { SkillType } from "../../records/SkillType";
import { SkillToolView } from "./SkillToolView";

const { app, inlay, player } = await startArena();

it("a button counts its skill's cooldown down, and starts again at the cast", () => {
  vi.spyOn(IconManager, "getSkillBarIconById").mockReturnValue("");
  const bar = StageManager.stage.addChild(new SkillToolView());
  inlay(1);
  const [button, unused] = bar.itemList;
  const shown = () => [button?.parts.labelDisplay.text, button?.parts.iconDisplay.visible, button?.progress];
  expect([button?.visible, unused?.visible]).toEqual([true, false]);

  // About 1500 ms of a 5000 ms cooldown are left: the label floors them to 1, and the cover is
  // 1500 / 5000 = 0.3.
  ticker.step(3500);
  expect(shown()).toEqual(["1", true, expect.closeTo(0.3, 1)]);
  expect([button?.selected(), app.shown]).toEqual([false, ["技能冷却中"]]);
  ticker.step(1600);
  expect(shown()).toEqual(["", false, 0]);

  // Three plain blows come first, so it takes the fourth to cast the skill.
  for (let blow = 0; blow < 4; blow++) App.skillai.getSkillAttack(player.data);
  ticker.step(100);
  expect(shown()).toEqual(["4", true, expect.closeTo(1, 1)]);
});

it("the player's other skills push no inlaid one off the bar", () => {
  const bar = StageManager.stage.addChild(new SkillToolView());
  // Three guild skills and four inlaid ones are seven for six buttons; unfiltered, 2004 would get
  // none.
  for (const id of [1, 2, 3])
    App.skillai.saveTakeSkillVo(Object.assign(new SkillAttackVO(), { id, st: SkillType.Guild }));
  inlay(1, 2, 3, 4);
  expect(bar.itemList.flatMap(({ data }) => data?.id ?? [])).toEqual([2001, 2002, 2003, 2004]);
});
