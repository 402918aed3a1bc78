import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RandomCardPackView } from "./RandomCardPackView";

export class RandomCardPackFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      { key: 0, label: "rc_packs", page: () => new RandomCardPackView(), background: sceneryName("randomCards") },
    ]);
  }
}
