import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RechargeView } from "./RechargeView";

/** The recharge page on its own, for players who have yet to pay for the first time. */
export class RechargeFrame extends TabFrame {
  constructor() {
    super("RechargeFrame", [
      {
        key: 0,
        name: "chargeBtn",
        label: "sevencharge1",
        title: "recharge_title",
        background: sceneryName("recharge"),
        page: () => new RechargeView(),
      },
    ]);
  }
}
