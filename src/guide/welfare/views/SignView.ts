import { BaseUI } from "@/core/ui/views/BaseUI";
import { skin } from "@/engine";
import { page } from "@/widgets/theme";
import { SignCalendar } from "./SignCalendar";

const signViewSkin = skin("SignView", () => ({ root: page({ justify: "center" }, new SignCalendar()), parts: {} }));

/** The sign-in tab of the welfare screen. */
export class SignView extends BaseUI {
  constructor() {
    super("SignView", signViewSkin);
  }
}
