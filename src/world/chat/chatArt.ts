/** Pure: the content build names its files by these. */
import { iconPath } from "@/core/resources/iconPath";

export const CHAT_BUBBLE = "map_json.map_chat_pop_png";

export const getBossEmoticonIcon = iconPath("boss_emoticon");
