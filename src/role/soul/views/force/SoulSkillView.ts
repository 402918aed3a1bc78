/*
 * Runs the force page for the soul selected in the list. Single feeds go out from a tap, while
 * OneKeyRun repeats the feeding and is moved on by each force update. Force events lead back to a
 * drawing of the current soul, which reads its state afresh from App.soul.force. A soul without
 * progress to show has reached the top.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { OneKeyRun } from "@/advance/shared/views/OneKeyRun";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { UpgradeCritUtils } from "@/widgets/crit/UpgradeCritUtils";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { skillsOf } from "../../rules/ForceRules";
import { SoulMsgProxy } from "../../SoulMsgProxy";
import { FORCE_EVENTS } from "../../soulEvents";
import { SoulAdvAttrPop } from "../attrPops";
import { popOnSoul } from "../popOnSoul";
import { type SoulEntry, SoulListType } from "../SoulItem";
import { SoulListPage } from "../SoulListPage";
import { unlockText } from "../unlockText";
import { SoulPillPop } from "./SoulPillPop";
import { soulSkillViewSkin } from "./SoulSkillView.skin";

/**
 * The bar counts in percent, so this is its end.
 */
const FULL = 100;

/** The skill page: a soul's force is fed with exp, and its grades open skills and room for pills. */
export class SoulSkillView extends SoulListPage<PartsOf<typeof soulSkillViewSkin>> {
  /**
   * Set up after the base constructor has returned, when the parts exist; code run from that
   * constructor can't use it yet. The soul is read inside the callbacks, so they follow the
   * selection.
   */
  private readonly oneKeyRun = new OneKeyRun(this, this.parts.onekeyBtn, {
    verdict: () => App.soul.force.feed(this.soul, true),
    send: () => SoulMsgProxy.sendForceUpgrade(this.soul, true),
    switched: (on) => this.updateOnekeyBtnState(on),
  });

  constructor() {
    super("SoulSkillView", soulSkillViewSkin);
  }

  /**
   * The list counts from 0 and souls from 1, so index 0 is soul 1.
   */
  private get soul(): number {
    return this.currIndex + 1;
  }

  protected override initEvent(): void {
    super.initEvent();
    const { upgradeBtn, onekeyBtn, unlockBtn, attrBtn, lhBtn } = this.parts;
    this.onTap(upgradeBtn, () => {
      actOn(App.soul.force.feed(this.soul, false), () => SoulMsgProxy.sendForceUpgrade(this.soul, false));
    });
    this.onTap(onekeyBtn, () => this.oneKeyRun.toggle());
    this.onTap(unlockBtn, () => showTip("soul_locked", unlockText(this.soul)));
    this.onTap(attrBtn, () => popOnSoul(SoulAdvAttrPop, this.soul));
    this.onTap(lhBtn, () => popOnSoul(SoulPillPop, this.soul));
    this.addGevent(GEvent.SOUL_FORCE_INFO_UPDATE, () => {
      // The effect belongs to the feed just answered, so it comes before goOn carries the run
      // further.
      if (this.oneKeyRun.on) UpgradeCritUtils.doOneKey(this.parts.progressBar);
      this.oneKeyRun.goOn();
    });
    this.refreshOn(FORCE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    super.initData();
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(this.parts.contentGroup);
  }

  protected override entryOf(index: number): SoulEntry {
    return { index, isActivate: App.soul.force.isActivated(index + 1), type: SoulListType.Force };
  }

  /**
   * Draws one of three states: a locked soul has the unlock button and its condition, an activated
   * one with progress has the two feed buttons, and an activated one without progress has the
   * closing text. The soul comes from currIndex and the pill mark from index, so both must point
   * to the same soul.
   */
  protected override showSoul(index: number): void {
    const { parts, soul } = this;
    const { force } = App.soul;
    const progress = force.progress(soul);
    const isActivated = force.isActivated(soul);
    parts.skillList.items = skillsOf(soul);
    parts.packList.items = isActivated ? App.soul.waitingPacks(soul) : [];
    parts.power.update(force.attrs(soul).attrcap ?? 0);
    parts.levelTxt.text = Language.getString("public105", force.getSoulPowerGrade(soul));
    // An exp of 30 in a span of 120 puts the bar at 25 and writes 30/120; without progress the bar
    // is full.
    parts.progressBar.value = progress ? inPercent(progress.exp, progress.span) : FULL;
    parts.progressTxt.text = progress ? `${progress.exp}/${progress.span}` : "MAX";
    parts.cost.set({ cost: progress?.step, visible: progress !== undefined });
    parts.upgradeBtn.visible = parts.onekeyBtn.visible = isActivated && progress !== undefined;
    parts.unlockBtn.visible = !isActivated;
    parts.conditionTxt.set({ visible: !isActivated, richText: unlockText(soul) });
    parts.maxTxt.visible = isActivated && !progress;
    // Left out during a run, when the same button serves to stop it.
    showRedPoint(parts.onekeyBtn, !this.oneKeyRun.on && force.reachesNextGrade(soul));
    showRedPoint(parts.lhBtn, RedPointUtils.checkSoulPillRp(index));
  }

  /**
   * The whole soul is drawn again because the red point of the button depends on whether the run
   * is on.
   */
  private updateOnekeyBtnState(on: boolean): void {
    this.parts.onekeyBtn.label = Language.getString(on ? "6" : "store088");
    this.showSoul(this.currIndex);
  }
}
