import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import type { PartsOf } from "@/engine";
import { EventType } from "@/pve/events/protocol";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { BaseModuleEff } from "@/widgets/effects/BaseModuleEff";
import { EffectData } from "@/widgets/effects/EffectData";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { searchFairyNodeSkin } from "./SearchFairyNode.skin";

const UNLOCK_MS = 1000;
/** What it takes to win the gifts, by the kind of event that brings them. */
const TERMS: Partial<Record<number, string>> = {
  [EventType.OnceLottery]: "turnup_gift_one",
  [EventType.Quiz]: "turnup_gift_right",
};

/** Where a model keeps who has been unlocked, and what a visit would lead to. */
export interface Visits {
  readonly lastCount: number;
  getStatusByNodeid(node: number): boolean;
  getCurrEventTempByNode(node: number): TriggerEventTemp | undefined;
}

/** One who is unlocked first, and can then be visited a few times a day. */
export abstract class VisitNode extends BaseUI<PartsOf<typeof searchFairyNodeSkin>> {
  private isUnlocking = false;

  /** @param noneLeft Says that today's visits are used up. */
  constructor(
    className: string,
    protected readonly nodeid: number,
    private readonly visits: Visits,
    private readonly noneLeft: string,
  ) {
    super(className, searchFairyNodeSkin);
  }

  /** What keeps the node out of reach. */
  protected abstract get isReach(): string;

  protected abstract refuse(reason: string): void;
  protected abstract sendUnlock(): void;

  protected override initData(): void {
    const entrance = new BaseModuleEff();
    entrance.registerTarget(this);
    entrance.enterTween();
    actAsButton(this.parts.mainGroup);
    this.updateView();
  }

  protected updateView(): void {
    const { effects, iconImg, lockImg, termsLab, rewards } = this.parts;
    const { isReach: reason, isUnlocked } = this;
    const event = this.visits.getCurrEventTempByNode(this.nodeid);
    effects.disposeChildren();
    lockImg.visible = reason !== "";
    // Whoever waits to be unlocked is in full light, within a ring.
    if (reason) GlobalUtils.setDarkMask(iconImg);
    else GlobalUtils.deleteMask(iconImg);
    const terms = TERMS[event?.type ?? 0];
    termsLab.set({ visible: terms !== undefined, text: terms ? Language.getString(terms) : "" });
    rewards.visible = event !== undefined;
    rewards.goods = event?.reward ?? "";
    if (!reason && !isUnlocked) effects.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.TONGYONG);
  }

  protected tapped(): void {
    const reason = this.isReach;
    if (reason) this.refuse(reason);
    else if (!this.isUnlocked) this.unlock();
    else if (this.visits.lastCount === 0) showTip(this.noneLeft, DateUtil.formatDateBySec5_3(DateUtil.getEndDaySec()));
    else this.visit();
  }

  private get isUnlocked(): boolean {
    return this.visits.getStatusByNodeid(this.nodeid);
  }

  private visit(): void {
    const event = this.visits.getCurrEventTempByNode(this.nodeid);
    if (event) App.triggevt.triggerEvent(event.id);
  }

  private unlock(): void {
    if (this.isUnlocking) return;
    this.isUnlocking = true;
    this.parts.effects.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA));
    ClockManager.setTimeout(
      () => {
        this.isUnlocking = false;
        this.sendUnlock();
        goldFlash(this.parts.iconImg);
      },
      this,
      UNLOCK_MS,
    );
  }
}
