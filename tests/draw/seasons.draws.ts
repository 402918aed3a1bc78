/*
 * Registers the seasonal draws: the new year's lanterns, the goddess's gourds and the mini
 * client's spring. Each takes its day from the calendar, so the cases follow when an event is
 * moved there. The lanterns alone need goods taken away before drawing.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { charge } from "@sandbox/server/core/goods/inventory";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { ActivityType } from "@/activity/model/ActivityType";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { AuraTab } from "@/cultivation/aura/protocol";
import { NEW_YEAR_LUCK, NewYearTab } from "@/draw/newYear/protocol";
import { OPENING_GIFT } from "@/draw/newYear/rules";
import { NYUWA_LUCK } from "@/draw/nyuwa/rules";
import { LuckType } from "@/draw/shared/protocol";
import { closeRewards } from "../pve/worldSteps";
import { openNewYear } from "./newYearSteps";

export default defineDrawCases(
  {
    name: "the new year's lanterns",
    type: NEW_YEAR_LUCK,
    day: calendar.newYear.firstDay,
    pity: null,
    async open(game) {
      // Opening the event brings the gift, so its goods can be charged only after this, once the
      // reward popup is out of the way.
      await openNewYear(game, NewYearTab.Draw);
      await closeRewards(game);
      // The opening gift would pay for some draws.
      await game.onServer((player) => charge(player, previewGoods(OPENING_GIFT), GoodsReason.Use));
    },
  },
  {
    name: "the goddess's gourds",
    type: NYUWA_LUCK,
    day: calendar.nyuwa.firstDay,
    open: (game) => game.openFrame(UIConst.NYUWA_DRAW, ActivityType.Nyuwa),
  },
  {
    name: "the mini client's spring",
    type: LuckType.MiniClient,
    day: calendar.exclusiveDraw.firstDay,
    open: (game) => game.openFrame(UIConst.ROLE_AURA, AuraTab.ExclusiveDraw),
  },
);
