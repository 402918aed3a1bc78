/*
 * Shows the list of personal bosses with the victories left today, and lets the player fight the
 * chosen one or sweep. Daily limits come from redPoints and rules, and backAt turns them into a
 * time: 0 while a boss still pays, otherwise the next midnight. Updates of the bosses or of the
 * VIP state run updateView again, which sets the buttons and texts for the current camp.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { RED_DOT } from "@/widgets/theme";
import { BossTab } from "../../bossHall/protocol";
import { CampType } from "../../campaign/camps";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { PERSONAL_SWEEP, PersonalBossRequest } from "../protocol";
import { maySweepPersonal, personalBossChecks, victoriesADay } from "../redPoints";
import { victoriesLeft } from "../rules";
import { backAt, SingleBossItem } from "./SingleBossItem";

/** Bosses of the player's own, which pay a few times a day. */
export class SingleBossView extends BossPage {
  constructor() {
    super("SingleBossView", { bosses: SingleBossItem }, "PERSONAL_BOSS");
    this.parts.addBtn.visible = false;
    // The dot can be set once for good, because updateView shows this button only while the chosen
    // boss can be swept.
    this.parts.sweepBtn.icon = RED_DOT;
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.sweepBtn, () => App.socket.sendArgs(PersonalBossRequest.sweep));
    this.refreshOn([GEvent.SINGLE_BOSS_UPDATE, GEvent.VIP_INFO_UPDATE], this.updateView);
  }

  protected override initData(): void {
    const camps = App.campaign.getCampsByType(CampType.PersonalBoss);
    // Chooses the last boss in the list that is reached and still pays. If the first two of three
    // are reached and the second is used up, index 0 wins; if none fits, -1 becomes 0.
    const best = camps.findLastIndex((camp) => CondHelp.isReachByTemp(camp) && backAt(camp) === 0);
    this.listBosses(camps, Math.max(0, best));
  }

  protected override updateView(): void {
    const camp = this.currTemp;
    if (!camp) return;
    const { sweepBtn, challengeBtn } = this.parts;
    const victories = victoriesADay();
    const left = victoriesLeft(App.campaign.singleBossInfo, camp, victories);
    const canSweep = maySweepPersonal() && personalBossChecks.checkSingleSbossSPoint(camp, victories);
    sweepBtn.visible = canSweep;
    this.showCount(Language.getString("campaign20", left > 0 ? Color.C : Color.D, left, victories));
    this.showNote(maySweepPersonal() ? "" : Language.getString("personal_boss_sweep", sweepCondition()));
    // A possible sweep takes the place of the entry, so showEntry gets null. Otherwise undefined
    // stands for the plain entry, and a boss without victories left gets a countdown to backAt.
    if (canSweep) this.showEntry(null);
    else this.showEntry(left > 0 ? undefined : { key: "boss_revival_in", until: backAt(camp) });
    // Step 2 is the one that NoviceNodeSingleBoss waits for on its tab, so the two numbers must
    // agree.
    App.guide.execute(GuideView.Boss, 2, challengeBtn);
  }

  protected override __challengeBtnHandler(): void {
    const { reached, canSwitch, bagRoom } = usualChecks;
    // Repeats the daily limit at the tap, after the check that the boss is reached and before the
    // checks on switching and bag room.
    const pays: EntryCheck = { holds: (camp) => backAt(camp) === 0, tip: () => ["boss4"] };
    enterCamp(this.currTemp, {
      checks: [reached, pays, canSwitch, bagRoom],
      back: [UIConst.BOSS, BossTab.Personal],
    });
  }
}

/**
 * Declared below the class, which works because updateView calls it only after the module has been
 * evaluated.
 */
const sweepCondition = () => PrivilegeHelp.isDescByMasTypeAndSubtype(PERSONAL_SWEEP.masterType, PERSONAL_SWEEP.sonType);
