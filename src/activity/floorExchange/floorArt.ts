import { iconPath } from "@/core/resources/iconPath";

/** The floors of the treasure tower, and the ring of light round a chosen floor. */
export const floorPicture = iconPath<[floor: number | "ring"]>("floor");
