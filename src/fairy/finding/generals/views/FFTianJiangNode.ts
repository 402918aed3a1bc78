import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { searchFairyNodeSkin } from "@/cultivation/turnup/views/fairies/SearchFairyNode.skin";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { getFFTianJiangRoleIcon } from "../../fairyArt";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy, GENERAL_JUMP, TianJiangOp } from "../../protocol";
import { findFairyChecks, GENERAL_EVENTS } from "../../redPoints";
import { fairyRow } from "../../rules/fairies";
import { generalRow } from "../../rules/generals";
import { missingSecretArt } from "../missingSecretArt";

const UNLOCK_MS = 1000;
const LOCKED_ALPHA = 0.4;
const SEALED_ALPHA = 0.75;

/** A heavenly general: first he is to be called, and then he has missions for the player. */
export class FFTianJiangNode extends BaseUI<PartsOf<typeof searchFairyNodeSkin>> {
  private isUnlocking = false;

  constructor(private readonly nodeid: number) {
    super("FFTianJiangNode", searchFairyNodeSkin);
    this.name = `general${nodeid}`;
  }

  /** What keeps him out of reach. */
  private get isReach(): string {
    if (App.ff.getStarGrade(Fairy.TianJiang) === 0) {
      return Language.getString("ff_23", fairyRow(Fairy.TianJiang)?.name ?? "");
    }
    const row = generalRow(this.nodeid);
    if (!row) return "";
    if (!PrivilegeHelp.isReachByTemp(row)) return PrivilegeHelp.getCondDescByTemp(row);
    const art = missingSecretArt(row);
    return art ? Language.getString("ff_10", art.name ?? "") : "";
  }

  private get isUnlocked(): boolean {
    return App.ff.getStatusByNodeid(this.nodeid);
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

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { effects, iconImg, lockImg, rewards } = this.parts;
    const { isReach: reason, isUnlocked } = this;
    const event = App.ff.getCurrEventTempByNode(this.nodeid);
    effects.disposeChildren();
    lockImg.visible = reason !== "";
    iconImg.alpha = reason ? LOCKED_ALPHA : isUnlocked ? 1 : SEALED_ALPHA;
    rewards.visible = event !== undefined;
    rewards.goods = event?.reward ?? "";
    if (!reason && !isUnlocked) effects.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.TONGYONG);
  }

  private tapped(): void {
    const { isReach: reason, isUnlocked } = this;
    if (!ensureGained(Fairy.TianJiang)) return;
    if (reason) Alert.showJump(reason, { jumpid: GENERAL_JUMP });
    else if (!isUnlocked) this.unlock();
    else if (App.ff.lastCount === 0) showTip("ff_51", DateUtil.formatDateBySec5_3(DateUtil.getEndDaySec()));
    else this.takeMission();
  }

  private takeMission(): void {
    const event = App.ff.getCurrEventTempByNode(this.nodeid);
    if (event) App.triggevt.triggerEvent(event.id);
  }

  private unlock(): void {
    if (this.isUnlocking) return;
    this.isUnlocking = true;
    this.parts.effects.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA));
    ClockManager.setTimeout(
      () => {
        this.isUnlocking = false;
        FindFairyMsgProxy.reqTianJiang(TianJiangOp.Unlock, this.nodeid);
        goldFlash(this.parts.iconImg);
      },
      this,
      UNLOCK_MS,
    );
  }
}
