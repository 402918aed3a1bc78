import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DAN_EVENTS, danChecks } from "../redPoints";
import { DanBattleView } from "./DanBattleView";

export class DanBattleFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: danChecks.checkDanBattleRP, events: DAN_EVENTS };
    super(id, [{ key: 0, name: "danBtn", label: "danbattle21", page: () => new DanBattleView(), redDot }], {
      background: sceneryName("dan_battle"),
    });
  }
}
