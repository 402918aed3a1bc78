/*
 * Shows one fairy on the map and supplies what `VisitNode` needs for her: whether she can be
 * reached, how a refusal is told and which message unlocks her. Her texts come once from her row,
 * while the bar and the dot follow the game's events.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { FAIRY_EVENTS, turnupChecks } from "../../redPoints";
import { fairyRow, SEARCHES_PER_KEEPSAKE } from "../../rules/fairies";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { getSearchFairyRoleIcon } from "../../turnupArt";
import { VisitNode } from "./VisitNode";

/** A fairy: first her seal is to be broken, and then she can be searched for. */
export class SearchFairyNode extends VisitNode {
  constructor(nodeid: number) {
    super("SearchFairyNode", nodeid, App.turnup, "turnup093");
    this.name = `fairy${nodeid}`;
  }

  /**
   * An empty text means that her conditions are met; otherwise it is the description of what they
   * ask.
   */
  protected get isReach(): string {
    const row = fairyRow(this.nodeid);
    return PrivilegeHelp.isReachByTemp(row) ? "" : PrivilegeHelp.getCondDescByTemp(row);
  }

  protected refuse(reason: string): void {
    msgTip(reason);
  }

  protected sendUnlock(): void {
    TurnupMsgProxy.sendSearchFairy(this.nodeid);
  }

  /**
   * A fairy without a row shows empty texts.
   */
  protected override initView(): void {
    const { iconImg, nameLab, popLab } = this.parts;
    const row = fairyRow(this.nodeid);
    iconImg.source = getSearchFairyRoleIcon(this.nodeid);
    nameLab.text = String(row?.p1 ?? "");
    popLab.richText = String(row?.p2 ?? "");
  }

  /** How near her next keepsake is. */
  protected override updateView(): void {
    super.updateView();
    const searches = App.turnup.getProgressByNodeid(this.nodeid);
    // The bar appears only once she is unlocked. With 7 searches it stands at 7 of 10.
    this.parts.bondBar.set({
      visible: App.turnup.getStatusByNodeid(this.nodeid),
      maximum: SEARCHES_PER_KEEPSAKE,
      // The label keeps the count of this update, so it has to be set anew together with the
      // value.
      labelFunction: () => Language.getString("turnup_bond", searches, SEARCHES_PER_KEEPSAKE),
      value: searches,
    });
  }

  protected override initEvent(): void {
    const { mainGroup, dot } = this.parts;
    this.onTap(mainGroup, this.tapped);
    // The dot is bound apart from `updateView`, with its own list of events. An event added for
    // one of them does not reach the other.
    bindRedPoint(dot, () => turnupChecks.checkSearchFairyNodeRp(this.nodeid), FAIRY_EVENTS);
    this.refreshOn([GEvent.SEARCH_FAIRY, GEvent.TRIGGER_EVENT_UPDATE, GEvent.REVOLVELIFE_UPDATE], this.updateView);
  }
}
