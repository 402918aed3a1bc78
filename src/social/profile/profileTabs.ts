import { Registry } from "@/core/features/Registry";
import type { Tab, TabPage } from "@/widgets/kit/Tab";
import type { ChatVO } from "../chat/ChatVO";
import type { OtherPlayerInfo, OtherPlayerVo } from "./OtherPlayerVo";

/** What a page of the profile is given each time it is selected, and when there is fresh word of the player. */
export interface ShownProfile {
  info: OtherPlayerVo;
  vo: ChatVO;
  /** Whoever opened the profile wants no buttons to befriend or talk to the player. */
  hideBtn: boolean;
}

export interface ProfilePage extends TabPage {
  preData(profile: ShownProfile): void;
}

/** A tab of the profile. Its page is a `ProfilePage`. */
export interface ProfileTab extends Omit<Tab, "shown"> {
  /** Whether the player has anything to show there. */
  shown?(info: Partial<OtherPlayerInfo>): boolean;
}

/** The tabs that features add. */
export const profileTabs = new Registry<string, ProfileTab>("profile tabs");
