import type { GuideReport, GuideViewId } from "@/core/guide/GuideReport";

/** The latest report of each step of each screen. */
export class ReportBook {
  private readonly controls = new Map<string, readonly unknown[]>();

  note(...[view, step, ...controls]: GuideReport): void {
    this.controls.set(`${view}/${step}`, controls);
  }

  /** What came with that report; nothing before it has been made. */
  of(view: GuideViewId, step: number): readonly unknown[] | undefined {
    return this.controls.get(`${view}/${step}`);
  }
}
