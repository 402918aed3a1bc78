/*
 * Draws one event of the map and answers a tap on it. dataChanged sets what depends on the event
 * alone, while updateState derives the rest from the event's record, the band's layer and the last
 * selection, and runs again whenever one of three game events reports a change. A tap either leads
 * to the next floor, if the light is showing, or selects the cell and then triggers its event or
 * tells why it cannot. The selection lives in App.dem, shared by all cells.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { TriggerEventTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { group, image, type PartsOf, skin } from "@/engine";
import { eventPicture } from "@/pve/events/protocol";
import { isDone } from "@/pve/events/rules";
import { EffectData } from "@/widgets/effects/EffectData";
import type { MovieEffect } from "@/widgets/effects/MovieEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, lock, ONE_LINE, outlinedText, redDot, tick } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { divineArt, readAvatar } from "../../divineArt";
import { EXPEDITION_BOSS } from "../../protocol";
import { DIVINE_EVENTS, isEventDue } from "../../redPoints";
import { MINING_EVENT } from "../protocol";
import { guardsWayUp, isWithin } from "../rules";

/** So low that a floor's five lines are seen at once. */
export const CELL = { width: 150, height: 120 } as const;
/**
 * The figure and the light share this point, so the light rises where the boss stood; x is 150 / 2
 * = 75.
 */
const FEET = { x: CELL.width / 2, y: 84 } as const;
const BOSS_SCALE = 0.42;
const DARK = 0x444444;

const cellSkin = skin("SDAMapGirdItem", () => {
  const tileImg = image({ horizontalCenter: 0, top: 54 });
  const figure = new FigureView().set({ ...FEET, includeInLayout: false });
  const eventImg = iconView({ width: 66, height: 66, horizontalCenter: 0, top: 14 });
  const lockImg = lock({ horizontalCenter: 0, top: 30 });
  const doneImg = tick({ horizontalCenter: 0, top: 42, width: 40, height: 40 });
  const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 0, size: 15 });
  const dotImg = redDot({ right: 34, top: 20 });
  const head = headView({ size: 40, touchEnabled: false, x: 4, y: 0 });
  const timeTxt = countdown(undefined, { ...ONE_LINE, horizontalCenter: 0, top: -6, size: 15 });
  const parts = { tileImg, figure, eventImg, lockImg, doneImg, nameTxt, dotImg, head, timeTxt };
  return { root: group({ ...CELL, touchThrough: false }, ...Object.values(parts)), parts };
});

/** An event of the expedition's map: a boss, a mine or a chest. Where a guardian fell, a light leads to the next floor. */
export class SDAMapGirdItem extends BaseItemRenderer<TriggerEventTemp, PartsOf<typeof cellSkin>> {
  private wayUp: MovieEffect | undefined;
  /**
   * Field initialisers run after super(), so `parts` exists by now. The check must bear `data`
   * being undefined, as the cell may not have its event yet.
   */
  private readonly updateDot = bindRedPoint(this.parts.dotImg, () => this.data && isEventDue(this.data), DIVINE_EVENTS);

  constructor() {
    super(cellSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.__clickHandler);
    // These stand for a changed record, a changed layer and a changed selection, the three things
    // that updateState reads besides its own event.
    this.refreshOn(
      [GEvent.TRIGGER_EVENT_UPDATE, GEvent.DEXPEDITION_INFOUPDATE, GEvent.SDA_GIRL_SELECT],
      this.updateState,
    );
  }

  protected override dataChanged({ type, icon, avatar, name }: TriggerEventTemp): void {
    const { figure, eventImg, nameTxt } = this.parts;
    const isBoss = type === EXPEDITION_BOSS;
    const { model, scale } = readAvatar(avatar);
    figure.visible = isBoss;
    // Only a boss has its model loaded into the figure; for other events the figure stays hidden
    // and eventImg carries the picture.
    if (isBoss) figure.updatePart(model);
    figure.scale = scale * BOSS_SCALE;
    eventImg.source = isBoss ? "" : eventPicture(icon);
    nameTxt.text = name;
    this.updateDot();
    this.updateState();
  }

  private updateState(): void {
    const { data: temp } = this;
    if (!temp) return;
    const { tileImg, figure, eventImg, lockImg, doneImg, nameTxt, head, timeTxt } = this.parts;
    const record = App.triggevt.getInfoById(temp.id);
    // Both are needed: a record for the event, and a layer that has come as far as its `index`. An
    // event without an `index` counts as infinitely far and stays locked.
    const isOpen = record !== undefined && isWithin(temp, App.dem.layer);
    const isOver = isOpen && isDone(record);
    // The player's own mine, as long as its time is still running; the head and the count-down
    // depend on this.
    const isMine = App.dem.divineInfo.meid === temp.id && (record?.endtime ?? 0) > App.clock.serverSecond;
    tileImg.source = divineArt.tile(isOver ? "pass" : isOpen ? "cur" : "nopass");
    // Full colour is kept for events that are open and not yet done; locked and finished ones are
    // both darkened, and told apart by the lock and the tick.
    figure.tint = eventImg.tint = isOpen && !isOver ? 0xffffff : DARK;
    lockImg.visible = !isOpen;
    doneImg.visible = isOver;
    // A boss on the top floor gets no light: with 3 floors, guardsWayUp holds on floors 1 and 2 at
    // most.
    this.showWayUp(isOver && guardsWayUp(temp));
    head.visible = timeTxt.visible = isMine;
    timeTxt.endSecond = isMine ? record?.endtime : undefined;
    if (isMine) head.player = App.playerVo;
    nameTxt.textColor = App.dem.lastSelId === temp.id ? colors.textGold : colors.text;
  }

  private showWayUp(isOpen: boolean): void {
    // The effect is made when first needed and then kept; later calls merely show or hide it. A
    // cell that never needs a light never asks the factory for one.
    if (isOpen && !this.wayUp) {
      this.wayUp = this.addChild(App.uiEffFactory.getMovieEffect());
      this.wayUp.set({ ...FEET, includeInLayout: false, touchEnabled: false });
      this.wayUp.play(EffectData.TONGYONG);
    }
    if (this.wayUp) this.wayUp.visible = isOpen;
  }

  private __clickHandler(): void {
    const { data: temp } = this;
    if (!temp) return;
    // The light takes the tap before anything else, so a fallen guardian is neither selected nor
    // triggered again.
    if (this.wayUp?.visible) {
      DispatcherManager.dispatch(GEvent.SDA_ENTER_NEXTFLOOR);
      return;
    }
    // Must be set before the dispatch, because the listening cells compare their id with lastSelId
    // to colour their names.
    App.dem.lastSelId = temp.id;
    DispatcherManager.dispatch(GEvent.SDA_GIRL_SELECT);
    const { meid = 0, point = 0 } = App.dem.divineInfo;
    const record = App.triggevt.getInfoById(temp.id);
    // Any `endtime` on another mine counts, even one that has passed, so a mine that is over but
    // still has its record blocks a second one.
    const isElsewhere = meid !== 0 && meid !== temp.id && Boolean(App.triggevt.getInfoById(meid)?.endtime);
    // The first reason that applies wins: with no points left, even a locked or finished event
    // answers with divineExp12. A missing `point` counts as 0.
    if (point <= 0) showTip("divineExp12");
    else if (!record || !isWithin(temp, App.dem.layer)) showTip("divineExp20");
    else if (isDone(record)) return;
    else if (temp.type === MINING_EVENT && isElsewhere) showTip("divineExp21");
    else App.triggevt.triggerEvent(temp.id);
  }
}
