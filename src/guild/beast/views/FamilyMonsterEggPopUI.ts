/*
 * Shows the egg that this week's experience leads to, and the two eggs of last week with their
 * claim buttons. Both halves read `monsterEggInfo` and `eggTiers`, where a tier holds its
 * threshold, the members' egg and the officers' egg. The buttons send requests, and
 * `FAMILY_MONSTER_EGG` redraws both halves through `updateView`. The tiers must rise in threshold,
 * since the reached one is searched from the end and the next one from the start.
 */
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, group, type PartsOf, row, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { caption, colors, heading, hint, insetPanel, progressBar, spacing } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { ANCHORS, eggProgress } from "../eggBar";
import { Egg, eggTier, eggTiers } from "../rules";
import { experienceLine } from "./experienceLine";
import { lastWeekEgg } from "./LastWeekEgg";

const BAR_WIDTH = 380;
/**
 * Half of this is taken off to centre a mark under its anchor: 13 per cent of 380 is 49.4, so that
 * mark begins at x = 19.4.
 */
const MARK_WIDTH = 60;

/** The count that a tier takes, below its place on the bar. The last one ends with the bar. */
const tierMark = (anchor: number) =>
  anchor < 100
    ? caption({ x: (BAR_WIDTH * anchor) / 100 - MARK_WIDTH / 2, width: MARK_WIDTH, textAlign: "center" })
    : caption({ x: BAR_WIDTH - MARK_WIDTH, width: MARK_WIDTH, textAlign: "right" });

const eggSkin = skin("FamilyMonsterEggPopUI", () => {
  const currWeek = goodsItem({ size: 96 });
  const currLab = qualityLabel({ textAlign: "center" });
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  const bar = progressBar({ width: BAR_WIDTH, labelled: false, head: barGlint });
  const tierLabs = ANCHORS.map(tierMark);
  const week = column({ width: BAR_WIDTH, alignSelf: "center", gap: 2 }, bar, group({ height: 20 }, ...tierLabs));
  const countLab = caption();
  const timeLab = countdown("familymonster14");
  const tipLab = hint("", { wordWrap: false });
  const tipGroup = experienceLine(tipLab);
  const [lastWeek1, lastWeek2] = [lastWeekEgg({ flex: 1 }), lastWeekEgg({ flex: 1 })];
  const frameGroup = popGroup(
    "familymonsteregg01",
    hint("familymonsteregg02"),
    insetPanel(
      row({ justify: "between" }, heading("familymonsteregg05"), timeLab),
      row({ justify: "center" }, currWeek),
      currLab,
      week,
      experienceLine(countLab),
      tipGroup,
    ),
    insetPanel(heading("familymonsteregg06"), row({ gap: spacing.md, align: "start" }, lastWeek1, lastWeek2)),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      currWeek,
      currLab,
      bar,
      barGlint,
      tierLabs,
      countLab,
      timeLab,
      tipGroup,
      tipLab,
      lastWeek1,
      lastWeek2,
    },
  };
});

/**
 * An id without goods gives an empty name.
 */
const nameOf = (tid = 0): string => TemplateManager.getGoodsTempsById(tid)?.name ?? "";

/** What the beast lays this week, and last week's eggs to claim. */
export class FamilyMonsterEggPopUI extends BasePopFrame<PartsOf<typeof eggSkin>> {
  constructor() {
    super("FamilyMonsterEggPopUI", eggSkin);
  }

  protected override initEvent(): void {
    const { lastWeek1, lastWeek2 } = this.parts;
    this.onTap(lastWeek1.parts.claimBtn, () => FamilyMsgProxy.sendGetMonsterEgg(Egg.Members));
    this.onTap(lastWeek2.parts.claimBtn, () => FamilyMsgProxy.sendGetMonsterEgg(Egg.Officers));
    this.refreshOn([GEvent.FAMILY_MONSTER_EGG], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    this.updateCurrWeek();
    this.updateLastWeek();
  }

  private updateCurrWeek(): void {
    const { currWeek, currLab, bar, barGlint, tierLabs, countLab, timeLab, tipGroup, tipLab } = this.parts;
    const { cycle_cur: count = 0 } = App.family.monsterEggInfo;
    const tiers = eggTiers();
    const thresholds = tiers.map(([threshold = 0]) => threshold);
    // Before the first tier `eggTier` gives -1, so index 0 is used and the first egg is shown as
    // the goal. With no tiers at all, `shown` is undefined and the item gets no data.
    const shown = tiers[Math.max(0, eggTier(count))];
    const next = tiers.find(([threshold = 0]) => threshold > count);
    const egg = shown && GoodsInfo.of({ tid: shown[1] ?? 0, count: 1 });
    currWeek.data = egg;
    currLab.set({ text: egg?.name ?? "", quality: egg?.quality ?? 0 });
    // The value is in per cent of the bar, not in experience, so that it meets the marks. With
    // thresholds 100 and 200, a count of 150 lies halfway between the anchors 13 and 42, which
    // gives 27.5.
    bar.set({ maximum: 100, value: eggProgress(count, thresholds) });
    // There is no glint at a count of 0, nor once the last tier is reached.
    barGlint.key = count > 0 && next ? BAR_GLINT : undefined;
    for (const [tier, label] of tierLabs.entries()) {
      const threshold = thresholds[tier] ?? 0;
      label.set({ text: String(threshold), textColor: count >= threshold ? colors.gain : colors.textMuted });
    }
    countLab.text = Language.getString("public022", count, thresholds.at(-1) ?? 0);
    timeLab.endSecond = App.clock.serverSecond + DateUtil.getEndWeekSec();
    tipGroup.visible = next !== undefined;
    // The first number is what is still missing: a threshold of 200 at a count of 150 gives 50.
    if (next) tipLab.text = Language.getString("familymonsteregg03", (next[0] ?? 0) - count, nameOf(next[1]));
  }

  private updateLastWeek(): void {
    const { cycle_last = 0, mes_1, mes_2, melc = 0 } = App.family.monsterEggInfo;
    const { lastWeek1, lastWeek2 } = this.parts;
    const tier = eggTiers()[eggTier(cycle_last)];
    // If no tier was reached, the eggs of the first one are shown instead, but they can't be
    // claimed.
    const [, members = 0, officers = 0] = tier ?? eggTiers()[0] ?? [];
    const isOfficer = App.family.holds(Position.Elder);
    const isDue = tier !== undefined && melc > 0;
    // Two things keep the eggs from being due: no tier was reached, or one was reached but `melc`
    // is 0. Each has its own text.
    const reason = tier ? "familymonsteregg09" : "familymonsteregg07";
    const textOf = (tid: number) => (isDue ? nameOf(tid) : Language.getString(reason));
    // A missing flag counts as not taken. `mayClaim` can still be true for an egg that was already
    // taken, so `claimStateOf` gets both facts.
    const stateOf = (mayClaim: boolean, taken = 0) => claimStateOf(mayClaim, tier !== undefined && taken === 1);
    lastWeek1.show(members, stateOf(isDue, mes_1), textOf(members));
    // The officers' egg has one more case: when it is due but the player lacks the position,
    // "familymonsteregg04" takes the place of the egg's name.
    lastWeek2.show(
      officers,
      stateOf(isDue && isOfficer, mes_2),
      isDue && !isOfficer ? Language.getString("familymonsteregg04") : textOf(officers),
    );
  }
}
