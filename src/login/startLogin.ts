/*
 * Loads the login texts, tells `LoadingManager` where the login can lead, and brings up the first
 * screen. The texts are installed before any view is shown, and the destinations are set before
 * `LoginRecent` starts. The returned promise settles with the first screen, not with the login
 * itself.
 */
import { Language, type LanguagePack } from "@/core/text/Language";
import { resources, type Stage } from "@/engine";
import { channelGroup, LoginGroup } from "./kit/loginArt";
import { SmallLoading } from "./kit/SmallLoading";
import { LoadingManager, type MainPart } from "./LoadingManager";
import { LoginBackView } from "./LoginBackView";
import { LoginRecent } from "./LoginRecent";
import { LoadingFrame } from "./loading/LoadingFrame";
import { SelectRoleFrame } from "./role/SelectRoleFrame";

const LOGIN_TEXTS = "login_language_json";

/** Shows the first screen and sets out on the login road, which ends by calling `mainPart`. */
export async function startLogin(stage: Stage, game: MainPart): Promise<void> {
  Language.initLogin(await resources.loadJson<LanguagePack>(LOGIN_TEXTS));
  LoadingManager.instance.destinations = {
    ...game,
    roleCreation: (server, waiting) => new SelectRoleFrame(server, waiting).show(),
  };
  const firstScreen = showFirstScreen(stage);
  // It gets the pending promise, so it starts while the pictures still load.
  new LoginRecent(firstScreen).start();
  await firstScreen;
}

async function showFirstScreen(stage: Stage): Promise<void> {
  // If this group fails to load, none of the views is shown and `startLogin` rejects.
  await resources.loadGroup(channelGroup(LoginGroup.loading));
  SmallLoading.instance.cover(stage);
  LoginBackView.instance.show();
  LoadingFrame.instance.show();
}
