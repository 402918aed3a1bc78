/*
 * Draws one row to unveil, with its tasks and the chains that fade as they finish, and sends the
 * unveil request on a tap. The row drawn is kept in shown, which the tap and the unveiled event
 * both read. When PHD_MAIN_SKILL finds that row freed, onUnveiled plays the burst and sets
 * isRising, which holds back redraws. After a pause, risen lifts the hold and draws whatever
 * getTemp then gives.
 */
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, Tween } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { PhantomGodMsgProxy } from "../../PhantomGodMsgProxy";
import { phantomIcons, UnveilEffect } from "../../phantomArt";
import { UNVEIL_EVENTS } from "../../phantomEvents";
import { PhantomOp } from "../../protocol";
import { type UnveilParts, unveilSkin } from "./UnveilView.skin";

/**
 * The chains burst within one such span, while the figure takes two, up and back: 1400 ms in all.
 * That has to fit into ADMIRE_MS, since the page is redrawn then.
 */
const RISE_MS = 700;
const ADMIRE_MS = 2000;

/** A power in chains: its tasks break them one by one, and then it can be set free. */
export class PhantomXianDemonView extends BaseUI<UnveilParts> {
  /**
   * The row on screen. getTemp may already give the next one when the unveiled event comes, so
   * onUnveiled tests this one.
   */
  private shown: UpgradeTemp | undefined;
  /**
   * True from the burst until risen runs; updateView does nothing in between.
   */
  private isRising = false;

  /** @param seal The skeleton that turns behind the power. */
  constructor(id = "PhantomXianDemonView", scenery = "phantom_demon", seal = StaticData.FRAME_BONE) {
    super(id, unveilSkin);
    this.parts.bgImg.source = sceneryName(scenery);
    this.parts.seal.source = seal && IconManager.getBonesFigure(seal);
  }

  /** The row of the unveiling. Once all demons are free, it is that of the last one. */
  protected getTemp(): UpgradeTemp | undefined {
    // With no demon rows at all this is undefined, and updateView leaves the page as it is.
    return App.phd.god.getNextTemp() ?? App.phd.god.demonRows().at(-1);
  }

  protected override initEvent(): void {
    const { unveilBtn } = this.parts;
    // The row is read at the time of the tap, so the button acts on what the page shows then, not
    // on the row of the first drawing.
    this.onTap(unveilBtn, () =>
      actOn(App.phd.god.unveil(this.shown), () =>
        PhantomGodMsgProxy.sendPhantom(PhantomOp.Unveil, this.shown?.sonType),
      ),
    );
    // Should this event also be among UNVEIL_EVENTS, onUnveiled has to come first: updateView
    // would put the next row into shown, and the burst would be judged by the wrong one.
    this.addGevent(GEvent.PHD_MAIN_SKILL, this.onUnveiled);
    this.refreshOn(UNVEIL_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  protected updateView(): void {
    const row = this.getTemp();
    if (!row || this.isRising) return;
    const { parts } = this;
    const isFree = App.phd.god.getMainSkillGrade(row.sonType) > 0;
    // An id without a task is dropped, so it counts neither as broken nor in the total.
    const tasks = numbersOf(row.p5).flatMap((tid) => App.task.getTaskByIdAndType(tid, TaskType.GodDemon) ?? []);
    const broken = tasks.filter(({ fin }) => fin).length;
    this.shown = row;
    parts.nameLab.set({ text: row.name ?? "", quality: row.qua ?? 0 });
    parts.figure.source = phantomIcons.getDemon(row.icon ?? 0);
    // With 1 of 4 tasks finished the alpha is 1 - 0.6 * 0.25 = 0.85, and with all finished 0.4, so
    // the chains stay visible until the unveiling. Math.max avoids 0 / 0 for a row without tasks.
    // Alpha and zoom are both set because a burst leaves them at 0 and 1.7.
    parts.chains.set({ visible: !isFree, alpha: 1 - 0.6 * (broken / Math.max(1, tasks.length)), zoom: 1 });
    parts.aura.key = isFree && App.gamesetting.tweenPlay ? UnveilEffect.aura : undefined;
    parts.descLab.richText = row.desc ?? "";
    parts.taskList.set({ visible: !isFree, entries: tasks.map((task) => taskEntry(task)) });
    // With nothing left to do, the page shows what each freed power gives.
    parts.freedGroup.visible = isFree;
    parts.freedList.items = isFree ? App.phd.god.freedRows().map((freed) => ({ row: freed })) : [];
    parts.unveilBtn.visible = !isFree;
    parts.doneImg.visible = isFree;
    // Uses the same verdict that the tap hands to actOn, so dot and button agree.
    showRedPoint(parts.unveilBtn, App.phd.god.unveil(row).ok);
  }

  /** The chains burst, and the power shows itself before the next one takes its place. */
  private onUnveiled(): void {
    const { shown, parts } = this;
    // The event does not say which power it is about. It is ignored when a burst is already
    // running, when the page already shows its row as freed, or when that row still has grade 0.
    if (!shown || this.isRising || parts.doneImg.visible || App.phd.god.getMainSkillGrade(shown.sonType) === 0) return;
    this.isRising = true;
    parts.unveilBtn.visible = false;
    parts.doneImg.visible = true;
    parts.aura.key = UnveilEffect.aura;
    const { burstGroup } = parts;
    // Half the group's width and height centres the burst on the figure.
    const burst = App.uiEffFactory.getBurst(UnveilEffect.burst, burstGroup.width / 2, burstGroup.height / 2);
    // Left out of the layout, so that the effect keeps the position it was given.
    burstGroup.addChild(burst).includeInLayout = false;
    Tween.get(parts.chains).to({ zoom: 1.7, alpha: 0 }, RISE_MS, Ease.quadOut);
    Tween.get(parts.figure).to({ zoom: 1.16 }, RISE_MS, Ease.sineOut).to({ zoom: 1 }, RISE_MS, Ease.sineOut);
    // The swell ends after 1400 ms, which leaves 600 ms to look at the freed power.
    ClockManager.setTimeout(this.risen, this, ADMIRE_MS);
  }

  private risen(): void {
    // Must be cleared first, or updateView would return without drawing.
    this.isRising = false;
    this.updateView();
  }
}
