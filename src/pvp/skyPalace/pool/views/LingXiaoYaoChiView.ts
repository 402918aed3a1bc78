/*
 * Runs the jade pool's page: it shows how full the pool is, who leads the list of people, and the
 * ways to pour water, find tasks and claim rewards. Taps and red points are bound once in
 * initEvent. The page then has two paths of data: updateView draws the pool at opening and on
 * YAOCHI_TREASURE_NAMING, and ends by asking for the rank list, while showFirst fills the leader's
 * panel when RANK_UPDATE_DATA brings that list.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import type { RankRecord } from "@/social/ranks/RankVO";
import { shakeBox } from "@/widgets/effects/shakeBox";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { owesPlaceReward, POOL_EVENTS, poolChecks } from "../redPoints";
import { poolGauge, poolStages, WATER } from "../rules";
import { LingXiaoYaoChiGetPopUI } from "./LingXiaoYaoChiGetPopUI";
import { LingXiaoYaoChiRewardPopUI } from "./LingXiaoYaoChiRewardPopUI";
import { type PoolParts, poolSkin } from "./LingXiaoYaoChiView.skin";

/** The jade pool, which players of all guilds fill, and whoever has poured the most. */
export class LingXiaoYaoChiView extends BaseUI<PoolParts> {
  constructor() {
    super("LingXiaoYaoChiView", poolSkin);
  }

  protected override initEvent(): void {
    const { markers, boxBtn, rankBtn, helpBtn, getBtn, mainBtn, cost } = this.parts;
    const showRewards = () => App.ui.popup(null, LingXiaoYaoChiRewardPopUI, null);
    // One tap on the main button pours a single item, and the cost line shows the same price.
    cost.cost = { tid: WATER, count: 1 };
    cost.bind(mainBtn, () => LingXiaoMsgProxy.requestYaoChiWater());
    this.onTap(getBtn, () => App.ui.popup(null, LingXiaoYaoChiGetPopUI, null));
    // The chest and every peach open the same pop, whichever stage the peach stands for.
    for (const target of [boxBtn, ...markers.map(({ peach }) => peach)]) this.onTap(target, showRewards);
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.YAOCHI_2, RankType.YAOCHI_1]));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "JADE_POOL"));
    bindRedPoint(boxBtn, poolChecks.lXYaoChiBigRewardRedPoint, POOL_EVENTS);
    bindRedPoint(getBtn, poolChecks.lXYaoChiTaskRedPoint, POOL_EVENTS);
    // The ranks hide two kinds of reward, the score steps and last week's places, so either one
    // lights this button.
    bindRedPoint(rankBtn, () => poolChecks.lXYaoChiRankStepRedPoint() || owesPlaceReward(), POOL_EVENTS);
    this.refreshOn([GEvent.YAOCHI_TREASURE_NAMING], this.updateView);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.showFirst);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { gauge, water, markers, curScroleLab, boxBtn, timeLab } = this.parts;
    const level = App.lx.getGlobalWaterNum();
    const stages = poolStages();
    // The stages cut the gauge into one part more than their number, which leaves room above the
    // last line. Four stages on a height of 440 give steps of 88.
    const step = gauge.height / (stages.length + 1);
    // The end is the server's present second plus what is left of the week, so a wrong clock on
    // the device does not shift it.
    timeLab.endSecond = serverClock.serverSecond + DateUtil.getEndWeekSec();
    curScroleLab.text = Language.getString("yc_level", level);
    // The water stands at the line of the last stage reached and rises smoothly only above the top
    // one. With stages at 100, 200, 300 and 400, a level of 250 fills 2/5 of 440, so 176, and a
    // level of 500 fills (4 + 0.5)/5, so 396. At 0 it is hidden.
    water.set({ height: gauge.height * poolGauge(level), visible: poolGauge(level) > 0 });
    for (const [index, { line, peach, scoreLab }] of markers.entries()) {
      const need = stages[index];
      line.visible = need !== undefined;
      // There are ten markers whatever the config says; those without a stage stay hidden and need
      // no further work.
      if (need === undefined) continue;
      const isReached = level >= need;
      // Half the peach's height is taken off so that its middle meets the line. With four stages
      // the first marker gets 8 + 88 - 17 = 79.
      line.bottom = Number(gauge.bottom) + step * (index + 1) - peach.height / 2;
      scoreLab.set({ text: String(need), textColor: isReached ? Color.x4eff28 : Color.xff2d2d });
      // The empty list matters as much as the grey filter: it gives a peach its colour back once
      // its stage is reached.
      peach.filters = isReached ? [] : [UIFilter.getGrayFilter()];
    }
    shakeBox(boxBtn.parts.picture, poolChecks.lXYaoChiBigRewardRedPoint());
    // Asked for on each redraw, since a change of the pool may also change who leads.
    RankMsgProxy.getRankList(RankType.YAOCHI_1);
  }

  private showFirst({ type, list }: RankRecord): void {
    // Updates of other rank lists arrive by the same event and must not overwrite the panel. The
    // type is turned into a string because the constant is compared as one.
    if (String(type) !== RankType.YAOCHI_1) return;
    const { playerHead, infoGroup, noneLab, nameLab, scoreLab, familyLab } = this.parts;
    const [first] = list;
    // With an empty list the head gets an empty object, which replaces the player shown before.
    playerHead.player = first ?? {};
    infoGroup.visible = first !== undefined;
    noneLab.set({ visible: first === undefined, text: Language.getString("rank10") });
    // The old texts may stay as they are, because infoGroup around them is already hidden.
    if (!first) return;
    nameLab.text = first.name ?? "";
    scoreLab.text = Language.getString("yc_17", first.score ?? 0);
    // A leader without a guild name, be it missing or empty, gets the text yc_16 instead.
    const guild = first.familyn ? Language.getString("chat60", first.familyn) : Language.getString("yc_16");
    familyLab.text = `${guild}  ${Language.getString("yc_power", StringUtil.formatNumber_4(first.cap))}`;
  }
}
