/*
 * Puts the sign-in calendar in a pop-up frame 510 wide. The calendar fetches its data and handles
 * its taps itself, so the window adds no logic.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { SignCalendar } from "./SignCalendar";

const signPopSkin = skin("SignPop", () => {
  const frameGroup = popGroup("sign1", { width: 510 }, new SignCalendar());
  return { root: frameGroup, parts: { frameGroup } };
});

/** The sign-in calendar in a window. */
export class SignPop extends BasePopFrame<PartsOf<typeof signPopSkin>> {
  constructor() {
    super("SignPop", signPopSkin);
  }
}
