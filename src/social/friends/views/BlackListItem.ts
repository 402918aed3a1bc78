/*
 * Draws one row of the blacklist, adding to the common person row a button that asks for the block
 * to be lifted and a name line with the realm.
 */
import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { realmRows } from "@/guide/achievement/rules";
import { ChatMsgProxy } from "../../chat/ChatMsgProxy";
import type { PersonCard } from "../../people/PersonCard";
import { PersonItem } from "./PersonItem";

/** Rows take turns. */
const NAME_COLORS = [0x48deff, 0xe285f2] as const;

/** Somebody whom the player has blocked, with the realm reached. */
export class BlackListItem extends PersonItem {
  protected override initView(): void {
    super.initView();
    this.parts.addBtn.set({ visible: true, label: Language.getString("chat28") });
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onDecision(this.parts.addBtn, ({ uid }) => ChatMsgProxy.sendRemoveBlackList(uid));
  }

  protected override dataChanged(person: PersonCard): void {
    super.dataChanged(person);
    // A missing grade counts as 0, and where no realm is current the text gets an empty name
    // instead of failing.
    const realm = realmRows(person.rgrade ?? 0).current?.name ?? "";
    // The index picks the colour, so rows 0 and 2 match.
    const textColor = NAME_COLORS[this.itemIndex % NAME_COLORS.length];
    this.parts.nameTxt.set({ richText: Language.getString("chat124", realm, escapeMarkup(person.name)), textColor });
  }
}
