import { iconPath } from "@/core/resources/iconPath";

export const forgingPicture = (name: string | number): string => `forging_json.forging_${name}_png`;

/** The gem of a hole; 0 is an empty one. Files of their own, because the equipment tip shows them too. */
export const getGemIcon = iconPath("gem");

export const ForgingEffect = { arrow: "ui_jiantou3", cell: "forging_cell" } as const;
