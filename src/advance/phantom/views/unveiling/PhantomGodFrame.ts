/*
 * A frame with a single tab, the gallery of powers, whose red dot is given its check and the
 * unveiling events that go with it.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { UNVEIL_EVENTS } from "../../phantomEvents";
import { phantomChecks } from "../../redPoints";
import { PhantomGodView } from "./PhantomGodView";

/** Shows all that can be unveiled. */
export class PhantomGodFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: phantomChecks.checkPhantomGodRp, events: UNVEIL_EVENTS };
    super(id, [{ key: 0, label: "phantom_gallery_title", page: () => new PhantomGodView(), redDot }]);
  }
}
