import type { TabKey } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyVo } from "../../model/FunnyVo";
import { holidayActivities } from "../holidayActivities";

/** The activities of a holiday. It opens with the holiday's entry group and an activity type. */
export class HolidayFunnyFrame extends ActivityHubFrame {
  private group = 0;

  override preData(group: TabKey = 0, type: unknown = 0): void {
    this.group = Number(group);
    super.preData(group, type);
  }

  protected activities(): readonly FunnyVo[] {
    return holidayActivities(this.group);
  }

  protected override paramsOf({ type }: FunnyVo): [TabKey, unknown] {
    return [this.group, type];
  }

  protected override turnTo(_group?: TabKey, type?: unknown): void {
    this.showType(Number(type ?? 0));
  }

  /** The stages of the score lie on the page of the tasks. */
  protected override showType(type: number): void {
    super.showType(type === ActivityType.HolidayStages ? ActivityType.HolidayTasks : type);
  }
}
