import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { NoParts } from "@/engine";
import type { FunnyVo } from "../../model/FunnyVo";

/** The base of an activity's page. It draws its activity when it is given one, and after every change. */
export abstract class ActivityView<P extends object = NoParts> extends BaseUI<P> {
  private activity: FunnyVo | undefined;

  get funnyData(): FunnyVo | undefined {
    return this.activity;
  }

  set funnyData(activity: FunnyVo | undefined) {
    this.activity = activity;
    this.redraw();
  }

  preData(activity: FunnyVo): void {
    this.funnyData = activity;
  }

  protected override init(): void {
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.redraw);
    super.init();
    this.redraw();
  }

  redraw(): void {
    if (this.initFinish && !this.disposed && this.activity) this.updateView(this.activity);
  }

  protected abstract updateView(activity: FunnyVo): void;
}
