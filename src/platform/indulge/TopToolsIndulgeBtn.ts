import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";

/** Leads to registration, and a registered minor to the rules on play time. */
export class TopToolsIndulgeBtn extends TopToolsBaseBtn {
  protected override readonly description = {
    icon: () => (App.indulge.isRegistered ? "indulge_minor" : undefined),
    events: [GEvent.INDULGE_UPDATE],
  };
}
