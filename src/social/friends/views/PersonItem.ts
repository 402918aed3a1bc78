/*
 * Fills the row shared by friends and strangers from a person's card. initView hides the optional
 * parts, and a subclass shows those it needs after calling super. A subclass that overrides
 * initEvent or dataChanged must call super as well, or it loses the tap that opens the player's
 * info, or the name, presence and strength.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { escapeMarkup, type PartsOf } from "@/engine";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors } from "@/widgets/theme";
import type { PersonCard } from "../../people/PersonCard";
import { absenceText } from "../absenceText";
import { friendArt } from "../friendArt";
import { spouse } from "../order";
import { friendItemSkin } from "./FriendListItem.skin";

/** A row about a person: who it is, how strong, and whether online. What can be done stands at its end. */
export class PersonItem<T extends PersonCard = PersonCard> extends BaseItemRenderer<T, PartsOf<typeof friendItemSkin>> {
  constructor() {
    super(friendItemSkin);
  }

  protected override initView(): void {
    const { relationImg, favorTxt, addBtn, giftBtn, flowerBtn, funBtn } = this.parts;
    for (const part of [relationImg, favorTxt, addBtn, giftBtn, flowerBtn, funBtn]) part.visible = false;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.touchGroup, () => this.data && App.chat.showPlayerInfoByUid(this.data.uid));
  }

  protected override dataChanged(person: T): void {
    const { head, nameTxt, onlineImg, onlineTxt, capTxt, familyTxt, titleGroup, appellView } = this.parts;
    const { name, on, offlinetime, cap, familyn, apid } = person;
    // The state is cleared for everybody else, or a row that showed the spouse would stay
    // highlighted when given another person.
    this.currentState = person.uid === spouse()?.uid ? "spouse" : "";
    head.player = person;
    nameTxt.richText = escapeMarkup(name);
    onlineImg.source = friendArt(on ? "online" : "offline");
    onlineTxt.set({
      text: on ? Language.getString("family08") : absenceText(offlinetime),
      textColor: on ? colors.gain : colors.textMuted,
    });
    capTxt.text = powerText(cap);
    // Somebody without a family gets a fixed text instead of an empty line.
    familyTxt.richText = familyn
      ? Language.getString("public021", escapeMarkup(familyn))
      : Language.getString("jewelbowl15");
    const title = TemplateManager.getAppellTempById(apid);
    // A title needs a template, and beyond that either an exticon or an entry in rankAppellDict.
    // An apid that has the entry but no template stays hidden.
    titleGroup.visible = Boolean(title && (title.exticon || apid in App.rank.rankAppellDict));
    // A hidden title is set to 0, so nothing of the previous person's title stays behind.
    appellView.setData(titleGroup.visible ? apid : 0);
  }
}
