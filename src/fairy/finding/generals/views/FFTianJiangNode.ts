/*
 * Shows one heavenly general on the map and decides what a tap on him may do. isReach gives the
 * reason why he cannot be called yet, refuse presents such a reason, and sendUnlock asks the
 * server to call him; the shared course of a tap lies in VisitNode. The general's events renew
 * both the red dot and the mission bar.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { TaskHelp } from "@/core/links/TaskHelp";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { msgTip } from "@/core/ui/msgTip";
import { VisitNode } from "@/cultivation/turnup/views/fairies/VisitNode";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { getFFTianJiangRoleIcon } from "../../fairyArt";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy, GENERAL_JUMP, TianJiangOp } from "../../protocol";
import { findFairyChecks, GENERAL_EVENTS } from "../../redPoints";
import { fairyRow } from "../../rules/fairies";
import { eventsOfGeneral, generalRow, MISSIONS_PER_ROUND } from "../../rules/generals";
import { missingSecretArt } from "../missingSecretArt";

/** A heavenly general: first he is to be called, and then he has missions for the player. */
export class FFTianJiangNode extends VisitNode {
  constructor(nodeid: number) {
    super("FFTianJiangNode", nodeid, App.ff, "ff_51");
    this.name = `general${nodeid}`;
  }

  /**
   * Gives the first obstacle as text, or an empty string if it finds none. The order is the fairy
   * herself, then the conditions of the general's row, then his secret art, so a player who lacks
   * several things is told of one at a time. A general without a row also gives an empty string.
   */
  protected get isReach(): string {
    if (App.ff.getStarGrade(Fairy.TianJiang) === 0) {
      return Language.getString("ff_23", fairyRow(Fairy.TianJiang)?.name ?? "");
    }
    const row = generalRow(this.nodeid);
    if (!row) return "";
    if (!PrivilegeHelp.isReachByTemp(row)) return PrivilegeHelp.getCondDescByTemp(row);
    const art = missingSecretArt(row);
    return art ? Language.getString("ff_10", art.name ?? "") : "";
  }

  /** Who asks for a secret art leads to where it is taught. */
  protected refuse(reason: string): void {
    // The reason is mere text, so the state is looked at again to tell a missing art, which offers
    // a jump, from other obstacles, which only get a tip.
    const row = generalRow(this.nodeid);
    const art = row && PrivilegeHelp.isReachByTemp(row) ? missingSecretArt(row) : undefined;
    if (!art) {
      msgTip(reason);
      return;
    }
    const jumpParams = [art.p4];
    const confirm = () => TaskHelp.skip(GENERAL_JUMP, jumpParams);
    Alert.showJump(reason, { jumpid: GENERAL_JUMP, jumpParams, yesLabel: Language.getString("103"), confirm });
  }

  protected sendUnlock(): void {
    FindFairyMsgProxy.reqTianJiang(TianJiangOp.Unlock, this.nodeid);
  }

  protected override initView(): void {
    const { iconImg, nameLab, popLab } = this.parts;
    const row = generalRow(this.nodeid);
    iconImg.source = getFFTianJiangRoleIcon(this.nodeid);
    nameLab.text = String(row?.p1 ?? "");
    popLab.text = String(row?.p3 ?? "");
  }

  protected override initEvent(): void {
    const { mainGroup, dot } = this.parts;
    this.onTap(mainGroup, this.tapped);
    bindRedPoint(dot, () => findFairyChecks.checkFFTianJiangNodeRp(this.nodeid), GENERAL_EVENTS);
    this.refreshOn(GENERAL_EVENTS, this.updateView);
  }

  /** How near his next spoils are. */
  protected override updateView(): void {
    super.updateView();
    const current = App.ff.getCurrEventTempByNode(this.nodeid);
    // Without a current mission no id matches, the index is -1 and the bar is hidden.
    const mission = eventsOfGeneral(this.nodeid).findIndex(({ id }) => id === current?.id);
    // The place within the round is the remainder. With rounds of 5, a current mission at index 7
    // has 2 done in its round, and at index 5 the bar starts again from 0.
    const done = mission % MISSIONS_PER_ROUND;
    this.parts.bondBar.set({
      visible: mission >= 0,
      maximum: MISSIONS_PER_ROUND,
      labelFunction: () => Language.getString("ff_merit", done, MISSIONS_PER_ROUND),
      value: done,
    });
  }

  /**
   * Without the fairy, ensureGained shows its tip and the tap ends here, before anything in
   * VisitNode runs.
   */
  protected override tapped(): void {
    if (ensureGained(Fairy.TianJiang)) super.tapped();
  }
}
