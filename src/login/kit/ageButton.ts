import { LoadingConst } from "@/core/host/LoadingConst";
import { Language } from "@/core/text/Language";
import type { Button } from "@/engine";
import { LoadingAlert } from "./LoadingAlert";
import { pictureButton } from "./pieces";

const BELOW_HOST_MENU = 50;

/** The age rating in the top right corner, which explains itself when tapped. */
export function ageButton(): Button {
  const button = pictureButton("selectserver_age", 52, 66, {
    right: 16,
    top: LoadingConst.IS_MINI_GAME ? BELOW_HOST_MENU : 14,
  });
  return button.on("tap", () => LoadingAlert.show(Language.getString("loginAgeNotice")));
}
