/*
 * Sets the sign-in calendar under a banner as a page. The calendar updates itself, so no parts are
 * handed out and nothing is refreshed here.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { skin } from "@/engine";
import { page, pageBanner, spacing } from "@/widgets/theme";
import { SignCalendar } from "./SignCalendar";

const signViewSkin = skin("SignView", () => ({
  root: page({ gap: spacing.sm }, pageBanner("welfare_json.sign_banner_png").set({ height: 88 }), new SignCalendar()),
  parts: {},
}));

/** The sign-in tab of the welfare screen. */
export class SignView extends BaseUI {
  constructor() {
    super("SignView", signViewSkin);
  }
}
