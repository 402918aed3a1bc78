import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { YunyouView } from "./YunyouView";

export class YunyouFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "yunyou_title", page: () => new YunyouView() }], {
      background: sceneryName("wandering"),
    });
  }
}
