import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { isNameTooLong } from "./rules";

/** The scene of the host's check for what groups are called. */
const NAME_SCENE = 3;

/** Hands on the very name that was checked, however the player goes on typing meanwhile. */
export function withCheckedName(view: { disposed: boolean }, typed: string, use: (name: string) => void): void {
  const name = typed.trim();
  if (!name) showTip("bt14");
  else if (isNameTooLong(name)) showTip("bt15");
  else {
    App.platform.checkContent(NAME_SCENE, name, (retCode) => {
      if (view.disposed) return;
      if (retCode === 0) use(name);
      else Alert.show(Language.getString("bt901"));
    });
  }
}
