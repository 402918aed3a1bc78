import { TabFrame } from "@/widgets/kit/TabFrame";
import { PhantomGodActView } from "./PhantomGodActView";

/** Introduces the phantom god to a player whose transformation is still sealed. */
export class PhantomGodActFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "phantom_act_title", page: () => new PhantomGodActView() }]);
  }
}
