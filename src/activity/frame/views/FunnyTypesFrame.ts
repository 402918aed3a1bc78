import { App } from "@/core/App";
import type { TabKey } from "@/widgets/kit/Tab";
import type { FunnyVo } from "../../model/FunnyVo";
import { ActivityHubFrame } from "./ActivityHubFrame";

/** The running activities of the types that it is opened with, wherever else they are listed. */
export class FunnyTypesFrame extends ActivityHubFrame {
  funnyTypes: readonly number[] = [];

  /** @param types Absent when it is only turned to another tab. */
  override preData(type?: TabKey, types?: unknown): void {
    if (Array.isArray(types)) this.funnyTypes = types;
    super.preData(type, types);
  }

  protected activities(): readonly FunnyVo[] {
    return this.funnyTypes.flatMap((type) => App.funny.getExistFunnyVoByType(type) ?? []);
  }

  protected override paramsOf({ type }: FunnyVo): [TabKey, unknown] {
    return [type, this.funnyTypes];
  }
}
