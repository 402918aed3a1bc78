import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { MoonWheelView } from "./MoonWheelView";

/** The moon wheel by itself, on the way from the moon box. */
export class MoonWheelFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "mb_wheel", page: () => new MoonWheelView() }], {
      background: sceneryName("moon_wheel"),
    });
  }
}
