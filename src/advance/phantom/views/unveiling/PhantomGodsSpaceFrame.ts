/*
 * Puts the gods space page into a tab frame as its single tab, with a red dot driven by the unveil
 * events.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { UNVEIL_EVENTS } from "../../phantomEvents";
import { phantomChecks } from "../../redPoints";
import { PhantomGodsSpaceView } from "./PhantomGodsSpaceView";

/** Shows the unveiling of the gods space. */
export class PhantomGodsSpaceFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: phantomChecks.checkPhdGodsSpaceRp, events: UNVEIL_EVENTS };
    // The page is passed as a factory, so the view is built when the frame calls it.
    super(id, [{ key: 0, label: "phantom_space_title", page: () => new PhantomGodsSpaceView(), redDot }]);
  }
}
