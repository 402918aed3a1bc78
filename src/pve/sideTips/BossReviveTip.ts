/*
 * Shows that a boss has revived, with one class serving several tip types. The tip's data holds a
 * camp id, from which updateView fills in the boss, while tipType decides both the title and the
 * screen that execute opens. A timer started in initData disposes of the tip after a minute.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ClockManager } from "@/core/time/ClockManager";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { traitsHere } from "@/world/scene/sceneTypes";
import { BossTip } from "./BossTip";

const FIELD_TAB = 0;
const LINGER_MS = 60_000;
/** The page of the shura realm on which the world bosses stand. */
const WORLD_BOSS_PAGE = 3;
/**
 * Types without an entry, such as TYPE_BOSS_REVIVE, get "boss11" in updateView.
 */
const TITLES: Record<string, string> = {
  [SpecialTipType.AK_BOSS]: "boss10",
  [SpecialTipType.FAMILYTRIAL_BOSS]: "familyboss64",
};

/** A boss stands again, and the tip leads to its screen. */
export class BossReviveTip extends BossTip {
  constructor() {
    super("BossReviveTip");
  }

  /**
   * The scene's traits can suppress these tips.
   */
  override checkShow(): boolean {
    return !this.disposed && !traitsHere().hidesRevivalTips;
  }

  override updateView(): void {
    const { data: campId, p1: icon } = this.specialInfo ?? {};
    const camp = typeof campId === "number" ? App.campaign.getCampById(campId) : undefined;
    // Missing info, an id that is not a number and an unknown camp all end here, and the tip
    // closes itself.
    if (!camp) {
      this.dispose();
      return;
    }
    this.showCamp(camp, TITLES[this.tipType] ?? "boss11");
    // An icon value of 3 gives "bar_json.bar_bossIcon3_png".
    this.parts.item.bossIcon.source = icon ? `bar_json.bar_bossIcon${icon}_png` : "";
  }

  protected override initData(): void {
    this.tweenOver();
  }

  protected override execute(): void {
    if (this.tipType === SpecialTipType.AK_BOSS) SwitchHelps.openShura(WORLD_BOSS_PAGE);
    else if (this.tipType === SpecialTipType.FAMILYTRIAL_BOSS) SwitchHelps.openFamilyTrial();
    else SwitchHelps.openBoss(FIELD_TAB);
  }

  private tweenOver(): void {
    ClockManager.setTimeout(this.dispose, this, LINGER_MS);
  }
}
