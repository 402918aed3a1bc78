/*
 * Narrows the shared hub frame to one entry group, which is kept in a field and from which the
 * activity list is read anew on each call.
 */
import { GEvent } from "@/core/events/GEvent";
import type { TabKey } from "@/widgets/kit/Tab";
import type { FunnyVo } from "../../model/FunnyVo";
import { listedActivities } from "../listedActivities";
import { ActivityHubFrame } from "./ActivityHubFrame";

/** The activities of one entry group. It opens with the group and an activity type. */
export class FunnyFrame extends ActivityHubFrame {
  private preType = 0;

  get funnyP5(): number {
    return this.preType;
  }

  override preData(group: TabKey = 0, type: unknown = 0): void {
    // Set before the super call, so that whatever asks for the activities from there on gets those
    // of the new group.
    this.preType = Number(group);
    super.preData(group, type);
  }

  protected activities(): readonly FunnyVo[] {
    return listedActivities(this.preType);
  }

  protected override paramsOf({ type }: FunnyVo): [TabKey, unknown] {
    return [this.preType, type];
  }

  /**
   * The group comes first in the parameters, so the type is the second; without one it becomes 0.
   */
  protected override turnTo(_group?: TabKey, type?: unknown): void {
    this.showType(Number(type ?? 0));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.FUNNY_JUMP, ([group, type]) => this.preData(group, type));
  }
}
