/*
 * Joins the two pages of the factory into one tabbed frame. Each tab has its own red dot check,
 * and both are asked again on the shared FACTORY_EVENTS, so a dot can light up without its page
 * being open.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { FactoryTab } from "../protocol";
import { FACTORY_EVENTS, factoryChecks } from "../redPoints";
import { BlackFactoryCatchView } from "./BlackFactoryCatchView";
import { BlackFactoryMineView } from "./BlackFactoryMineView";

/** The black factory: people to catch or to rescue, and the miners. */
export class BlackFactoryFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: FactoryTab.Catch,
          name: "penoBtn",
          label: "btf_people",
          title: "black_factory",
          // Handed over as a function, which leaves it to TabFrame when the view is made.
          page: () => new BlackFactoryCatchView(),
          redDot: { check: factoryChecks.checkBlfCatchRed, events: FACTORY_EVENTS },
        },
        {
          key: FactoryTab.Mine,
          name: "mineBtn",
          label: "btf_miners",
          title: "black_factory",
          page: () => new BlackFactoryMineView(),
          redDot: { check: factoryChecks.checkBlfMinesRed, events: FACTORY_EVENTS },
        },
      ],
      { background: sceneryName("black_factory") },
    );
  }
}
