import { App } from "@/core/App";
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
  private view: TitleView | undefined;

  /** An id of 0 or less shows none. On a plate that is older than the titles' own code, the title follows that code. */
  show(titleId: number): void {
    if (titleId === this.titleId) return;
    this.titleId = titleId;
    this.view?.dispose();
    this.view = undefined;
    if (titleId <= 0) {
      GApp.enterFrameMgr.unRegisteEnterFrame(this.makeAndPlace, this);
      return;
    }
    GApp.enterFrameMgr.registeEnterFrame(this.makeAndPlace, this);
    this.makeAndPlace();
  }

  private makeAndPlace(): void {
    const titles = App.common.sendOver ? titleSlot.get() : undefined;
    if (!titles) return;
    if (!this.view) {
      // Until it has its place, it would lie over the name.
      this.view = this.addChild(titles.createView().set({ alpha: 0 }));
      this.view.setData(this.titleId);
    }
    const { view } = this;
    if (view.height === 0) return;
    GApp.enterFrameMgr.unRegisteEnterFrame(this.makeAndPlace, this);
    view.y = -view.height + (titles.isEffectAppell(this.titleId) ? ANIMATION_MARGIN : 0);
    centre(view);
    view.alpha = 1;
  }
}
