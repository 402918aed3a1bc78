import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { PhantomAdvanceView } from "./PhantomAdvanceView";
import { PhantomXianView } from "./PhantomXianView";

/** The phantom god's screen. It opens with a `PhantomPage`; the qi parts, the skills and any later page join it as tabs. */
export class PhantomXianFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.phd, { grade: () => new PhantomAdvanceView(), cards: () => new PhantomXianView() });
  }
}
