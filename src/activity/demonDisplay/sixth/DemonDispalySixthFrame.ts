import { TabFrame } from "@/widgets/kit/TabFrame";
import { closeWithEdition, sixthSwitch, tabOf } from "../views/demonPages";
import { hubAreas } from "./areas";

/** The pages of the sixth edition, one at a time. Its hub lies behind it. */
export class DemonDispalySixthFrame extends TabFrame {
  constructor(id: string) {
    super(id, () => hubAreas().flatMap(({ pages }) => pages.map((page) => tabOf(page, page, sixthSwitch(page)))));
  }

  protected override initEvent(): void {
    closeWithEdition(this);
  }
}
