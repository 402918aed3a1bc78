/*
 * Puts a name on one line, after a badge if there is one; rows call `show` again whenever their
 * entry changes.
 */
import { Component, image, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { bodyText } from "@/widgets/theme";

const BADGE_SIDE = 24;

const nameLineSkin = skin("NameLine", () => {
  const badgeImg = image("", { width: BADGE_SIDE, height: BADGE_SIDE, visible: false });
  const holderTxt = bodyText({ flex: 1, bold: true, overflow: "shrink", wordWrap: false });
  return { root: row({ gap: 4 }, badgeImg, holderTxt), parts: { badgeImg, holderTxt } };
});

/** The name of whoever holds a place, after the badge if it is a guild. */
export class NameLine extends Component<PartsOf<typeof nameLineSkin>> {
  constructor() {
    super(nameLineSkin);
  }

  show(name: string, badge: string | undefined): void {
    // Without a badge the picture is hidden and its source unset, so a row that is filled again
    // does not keep the badge of an earlier holder.
    this.parts.badgeImg.set({ visible: badge !== undefined, source: badge });
    this.parts.holderTxt.text = name;
  }
}

export const nameLine = builder(NameLine);
