import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { ClockManager } from "@/core/time/ClockManager";
import { msgTip } from "@/core/ui/msgTip";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { FAIRY_EVENTS, turnupChecks } from "../../redPoints";
import { fairyRow } from "../../rules/fairies";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { getSearchFairyRoleIcon } from "../../turnupArt";
import { searchFairyNodeSkin } from "./SearchFairyNode.skin";

const UNLOCK_MS = 1000;
const LOCKED_ALPHA = 0.4;
const SEALED_ALPHA = 0.75;

/** A fairy: first her seal is to be broken, and then she can be searched for. */
export class SearchFairyNode extends BaseUI<PartsOf<typeof searchFairyNodeSkin>> {
  private isUnlocking = false;

  constructor(private readonly nodeid: number) {
    super("SearchFairyNode", searchFairyNodeSkin);
    this.name = `fairy${nodeid}`;
  }

  /** What keeps her out of reach. */
  private get isReach(): string {
    const row = fairyRow(this.nodeid);
    return PrivilegeHelp.isReachByTemp(row) ? "" : PrivilegeHelp.getCondDescByTemp(row);
  }

  private get isUnlocked(): boolean {
    return App.turnup.getStatusByNodeid(this.nodeid);
  }

  protected override initView(): void {
    const { iconImg, nameLab, popLab } = this.parts;
    const row = fairyRow(this.nodeid);
    iconImg.source = getSearchFairyRoleIcon(this.nodeid);
    nameLab.text = String(row?.p1 ?? "");
    popLab.richText = String(row?.p2 ?? "");
  }

  protected override initEvent(): void {
    const { mainGroup, dot } = this.parts;
    this.onTap(mainGroup, this.tapped);
    bindRedPoint(dot, () => turnupChecks.checkSearchFairyNodeRp(this.nodeid), FAIRY_EVENTS);
    this.refreshOn([GEvent.SEARCH_FAIRY, GEvent.TRIGGER_EVENT_UPDATE, GEvent.REVOLVELIFE_UPDATE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { effects, iconImg, lockImg, rewards } = this.parts;
    const { isReach: reason, isUnlocked } = this;
    effects.disposeChildren();
    lockImg.visible = reason !== "";
    iconImg.alpha = reason ? LOCKED_ALPHA : isUnlocked ? 1 : SEALED_ALPHA;
    const event = App.turnup.getCurrEventTempByNode(this.nodeid);
    rewards.visible = event !== undefined;
    rewards.goods = event?.reward ?? "";
    if (!reason && !isUnlocked) effects.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.TONGYONG);
  }

  private tapped(): void {
    const { isReach: reason, isUnlocked } = this;
    if (reason) msgTip(reason);
    else if (!isUnlocked) this.unlock();
    else if (App.turnup.lastCount === 0) showTip("turnup093", DateUtil.formatDateBySec5_3(DateUtil.getEndDaySec()));
    else this.search();
  }

  private search(): void {
    const event = App.turnup.getCurrEventTempByNode(this.nodeid);
    if (event) App.triggevt.triggerEvent(event.id);
  }

  private unlock(): void {
    if (this.isUnlocking) return;
    this.isUnlocking = true;
    this.parts.effects.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA));
    ClockManager.setTimeout(
      () => {
        this.isUnlocking = false;
        TurnupMsgProxy.sendSearchFairy(this.nodeid);
        goldFlash(this.parts.iconImg);
      },
      this,
      UNLOCK_MS,
    );
  }
}
