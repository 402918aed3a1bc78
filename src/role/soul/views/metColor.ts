import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { cssColor } from "@/widgets/theme";

/** The colour of a count in rich text: green once it suffices, else red. */
export const metColor = (isMet: boolean): string => cssColor(isMet ? Color.C : Color.D);

/** Green for what the player has, grey for what is still to come. */
export const ownedColor = (isOwned: boolean): number => (isOwned ? Color.C : Color.x989898);

export const greenIf = (isOwned: boolean, text: string): string => StringUtil.addColor(text, ownedColor(isOwned));
