import { BaseUI } from "@/core/ui/views/BaseUI";
import { skin } from "@/engine";
import { page } from "@/widgets/theme";
import { FuncRewardView } from "./FuncRewardView";

const pageSkin = skin("FuncRewardPage", () => ({ root: page(new FuncRewardView().set({ flex: 1 })), parts: {} }));

/** The rewards for reaching functions, as a page of the preview screen. */
export class FuncRewardPage extends BaseUI {
  constructor() {
    super("FuncRewardPage", pageSkin);
  }
}
