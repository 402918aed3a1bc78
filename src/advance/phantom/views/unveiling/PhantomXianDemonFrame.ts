/*
 * Puts the demon unveiling page into a tab frame as its single tab, with the demon check as its
 * red dot on the unveil events.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { UNVEIL_EVENTS } from "../../phantomEvents";
import { phantomChecks } from "../../redPoints";
import { PhantomXianDemonView } from "./PhantomXianDemonView";

/** Shows the next demon to unveil. */
export class PhantomXianDemonFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: phantomChecks.checkPhdDemonRp, events: UNVEIL_EVENTS };
    super(id, [{ key: 0, label: "phantom_demon_title", page: () => new PhantomXianDemonView(), redDot }]);
  }
}
