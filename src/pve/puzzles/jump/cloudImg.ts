import { TemplateManager } from "@/core/config/TemplateManager";
import { iconPath } from "@/core/resources/iconPath";

const DEFAULT_CLOUD = 10_001;

export const getJumpCloudImg = iconPath("jump");

/** The picture of the cloud that is reached with so many jumps. */
export function cloudPicture(layer: number): number {
  const clouds = TemplateManager.getRows("jumptemp");
  return Number(clouds[layer % clouds.length]?.uires.split(",")[1] ?? DEFAULT_CLOUD);
}
