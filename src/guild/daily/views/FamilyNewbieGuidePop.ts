/*
 * Greets a newcomer by name in a pop-up and lays the guide's entries over a picture. The entries
 * are built along with the skin and handle their own taps, so this class only keeps the greeting
 * up to date and reports the opening and closing of the guide.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { escapeMarkup, group, image, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { DailyOp } from "../protocol";
import { FamilyNewbieGuidesItem, type GuideEntryNumber } from "./FamilyNewbieGuidesItem";

/** Within the gold trim of the window. */
const BOARD = { width: 474, height: 330 };
/** The path that a newcomer takes, entry by entry. */
const PLACES: readonly [entry: GuideEntryNumber, x: number, y: number][] = [
  [1, 70, -15],
  [2, 130, 90],
  [3, 200, 192],
];

const newbieSkin = skin("FamilyNewbieGuidePop", () => {
  const descTxt = bodyText({ textAlign: "center" });
  const entries = PLACES.map(([entry, x, y]) => new FamilyNewbieGuidesItem(entry).set({ x, y }));
  const guideGroup = group({ left: 0, top: 30 }, ...entries);
  const board = group(BOARD, image("family_newbie_1_jpg", { ...BOARD }), guideGroup);
  const frameGroup = popGroup("family_guide", descTxt, board);
  return { root: frameGroup, parts: { frameGroup, descTxt } };
});

/** Shows a new member round the guild. */
export class FamilyNewbieGuidePop extends BasePopFrame<PartsOf<typeof newbieSkin>> {
  constructor() {
    super("FamilyNewbieGuidePop", newbieSkin);
    FamilyMsgProxy.sendFamily(DailyOp.GuideOpened);
    // Handed over right after the opening message, so that the closing one is tied to this
    // pop-up's own life and not to a certain button.
    this.own(() => FamilyMsgProxy.sendFamily(DailyOp.GuideClosed));
  }

  /** Only the close button closes it. */
  enabelTouchClose(): boolean {
    return true;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_INFO], this.updateView);
    // Draws the greeting at once; the event above only serves later changes of the guild's data.
    this.updateView();
  }

  private updateView(): void {
    // The names go into rich text, where markup characters typed into a name would be read as
    // formatting. A guild name that has not arrived yet counts as empty.
    const names = [App.playerVo.name, App.family.familyInfo.n ?? ""].map(escapeMarkup);
    this.parts.descTxt.richText = Language.getString("family353", ...names);
  }
}
