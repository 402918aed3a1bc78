import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";

/** The mine, with the seat that is won through it; the pages join by `addHubTab`. */
export class MineFrame extends TabFrame {
  constructor(id: string) {
    super(id, [], { background: sceneryName("mine") });
  }
}
