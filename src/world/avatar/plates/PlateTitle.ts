import { Slot } from "@/core/features/Slot";
import { GApp } from "@/core/GApp";
import { Container, type DisplayObject } from "@/engine";
import { centre } from "./plateText";

export interface TitleView extends DisplayObject {
  setData(titleId: number): void;
}

/** What plates need of the feature that owns titles. */
export const titleSlot = new Slot<{ createView(): TitleView; isEffectAppell(titleId: number): boolean }>("title view");

/** An animated title has this much empty room below it. */
const ANIMATION_MARGIN = 20;

/** The title on a name plate, with its foot at the origin. It is placed once its picture has given it a height. */
export class PlateTitle extends Container {
  private titleId = 0;
  private view?: TitleView;

  /** An id of 0 or less shows none. A title that came before the titles' own code shows when it is asked for again. */
  show(titleId: number): void {
    if (titleId === this.titleId && (this.view || titleId <= 0)) return;
    this.titleId = titleId;
    this.view?.dispose();
    this.view = titleId > 0 ? titleSlot.get()?.createView() : undefined;
    if (!this.view) return;
    this.addChild(this.view).setData(titleId);
    GApp.enterFrameMgr.registeEnterFrame(this.placeWhenSized, this);
  }

  private placeWhenSized(): void {
    const { view } = this;
    if (view?.height === 0) return;
    GApp.enterFrameMgr.unRegisteEnterFrame(this.placeWhenSized, this);
    if (!view) return;
    view.y = -view.height + (titleSlot.get()?.isEffectAppell(this.titleId) ? ANIMATION_MARGIN : 0);
    centre(view);
  }
}
