/*
 * Fills a boss row in one of two states, chosen by `isOver`: a standing boss shows its countdown,
 * life and challenge button, a finished one its rewards and the claim button. `dataChanged` writes
 * both states in full, since a row may get another boss later. Taps pass the row's present boss to
 * the boss actions or to a popup. `showChallenge` is kept apart because a change of goods
 * refreshes it alone.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { inPercent } from "@/core/utils/shares";
import { escapeMarkup, type PartsOf } from "@/engine";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { challengeBoss, claimBoss, offerSweep } from "../bossActions";
import type { SouthRelicBossVo } from "../protocol";
import { relicChecks } from "../redPoints";
import { isOver } from "../SouthRelicManager";
import { relicBossItemSkin } from "./SouthRelicBossItem.skin";
import { SouthRelicDamageRankView } from "./SouthRelicDamageRankView";
import { SouthRelicRwardPrePopUI } from "./SouthRelicRwardPrePopUI";

/** What is left of a boss, in whole percents; a boss that stands never reads as 0. */
export function lifeOf({ hp, mhp }: SouthRelicBossVo): { percent: number; text: string } {
  // With 5 of 1000 life left the floor gives 0: the text then says 1, but `percent`, which feeds
  // the bar, stays 0.
  const percent = Math.floor(inPercent(hp, mhp));
  return { percent, text: Language.getString("skilldesc103", percent || (hp > 0 ? 1 : 0)) };
}

/** A boss that another player has called, or that pays. */
export class SouthRelicBossItem extends BaseItemRenderer<SouthRelicBossVo, PartsOf<typeof relicBossItemSkin>> {
  private readonly motion = new BaseListTween();

  constructor() {
    super(relicBossItemSkin);
  }

  protected override initEvent(): void {
    const { preBtn, rankBtn, challengeBtn, mopupBtn, getBtn } = this.parts;
    // The boss is read at the tap, not when the handler is bound, so a handler bound once serves
    // whatever boss the row holds; without data the tap does nothing.
    const withBoss = (action: (boss: SouthRelicBossVo) => void) => () => this.data && action(this.data);
    this.onTap(
      preBtn,
      withBoss(({ grade }) => App.ui.popup(null, SouthRelicRwardPrePopUI, null, grade)),
    );
    this.onTap(
      rankBtn,
      withBoss((boss) => App.ui.popup(null, SouthRelicDamageRankView, null, boss)),
    );
    this.onTap(challengeBtn, withBoss(challengeBoss));
    this.onTap(mopupBtn, withBoss(offerSweep));
    // The claim is handed to the leaving motion as its callback instead of being sent straight
    // from the tap.
    this.onTap(
      getBtn,
      withBoss((boss) => this.motion.leaveTween(() => claimBoss(boss), this)),
    );
    // A ticket stands in for a challenge, so new goods can change the red point.
    this.refreshOn([GEvent.GOODS_UPDATE], this.showChallenge);
  }

  protected override dataChanged(boss: SouthRelicBossVo): void {
    const { headImg, nameTxt, timeTxt, bossGroup, bar, hpTxt, rewards, mopupBtn, getBtn } = this.parts;
    const isDone = isOver(boss);
    const life = lifeOf(boss);
    // The picture comes from the current boss template, not from this row's boss, so all rows
    // share it; icon 1 is the fallback.
    headImg.source = IconManager.getBossHeadIconById(App.southRelic.getCurBossTemp()?.icon ?? 1);
    const level = Language.getString("public105", boss.grade);
    // The name goes into rich text, where unescaped markup characters in it would be read as tags.
    nameTxt.richText = `${Language.getString("southrelic14", escapeMarkup(boss.name))}　${level}`;
    timeTxt.endSecond = isDone ? undefined : boss.bct;
    if (isDone) timeTxt.text = Language.getString("southrelic12");
    bossGroup.visible = !isDone;
    bar.value = life.percent;
    hpTxt.text = life.text;
    rewards.visible = getBtn.visible = isDone;
    rewards.items = isDone ? GoodsInfo.listOf(App.southRelic.getRewardByRankAndGrade(boss)) : [];
    showRedPoint(getBtn, isDone);
    // A sweep is offered only if the player has a damage record against this owner's bosses.
    mopupBtn.visible = !isDone && App.southRelic.getMaxDmgById(boss.owner) > 0;
    this.showChallenge();
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  private showChallenge(): void {
    const { challengeBtn } = this.parts;
    // The goods event can arrive while the row has no boss.
    if (!this.data) return;
    challengeBtn.visible = !isOver(this.data);
    showRedPoint(challengeBtn, relicChecks.checkSRChallengeRed(this.data));
  }
}
