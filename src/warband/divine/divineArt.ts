import { iconPath } from "@/core/resources/iconPath";
import { sceneryName } from "@/widgets/frame/sceneryName";

export const divineArt = {
  /** The gate of an area, by its number. */
  gate: iconPath("divine/gate"),
  /** The head of a goddess, by her son type. */
  goddess: iconPath("divine/goddess"),
  /** The round buttons of the expedition's page. */
  button: (name: "awards" | "legion" | "ore"): string => `divine_json.divine_${name}_png`,
};

export const areaScenery = (area: number): string => sceneryName(`divine_${area}`);

/** A model and its scale, as the bosses' rows name them. */
export function readAvatar(avatar = ""): { model: string; scale: number } {
  const [model = "", scale = "1"] = avatar.split(",");
  return { model, scale: Number(scale) };
}
