import { iconPath } from "@/core/resources/iconPath";
import { sceneryName } from "@/widgets/frame/sceneryName";

export const divineArt = {
  /** The gate of an area, by its number. */
  gate: iconPath("divine/gate"),
  /** The head of a goddess, by her son type. */
  goddess: iconPath("divine/goddess"),
  /** What an event of the map stands on: passed, within reach, or not. */
  tile: (state: "pass" | "cur" | "nopass"): string => `divine_json.divine_tile_${state}_png`,
  /** What a side of a battle stands on. */
  battleground: "divine_json.divine_battleground_png",
  /** The round buttons of the expedition's page. */
  button: (name: "awards" | "legion" | "ore"): string => `divine_json.divine_${name}_png`,
};

export const areaScenery = (area: number): string => sceneryName(`divine_${area}`);

/** A model and its scale, as the bosses' rows name them. */
export function readAvatar(avatar = ""): { model: string; scale: number } {
  const [model = "", scale = "1"] = avatar.split(",");
  return { model, scale: Number(scale) };
}
