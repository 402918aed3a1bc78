/*
 * Describes one talent in a popup: its icon, name and text, and a note on the star its card still
 * lacks. The talent comes with its card's type and id, from which the collection, the current star
 * and the card's name are found.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { cssColor } from "@/widgets/theme";
import { type CardTalent, cardOfTalent, collectionOf, missingStarOf, talentIcon } from "../talents";

/** What a talent gives, and the star that its card still needs for it. */
export class AnecdoteTalentAndPowerTips extends BaseSkillTipPopUI<[talent: CardTalent]> {
  constructor() {
    super("AnecdoteTalentAndPowerTips");
  }

  protected override eventsOf() {
    return [GEvent.ANECDOTE_INFO];
  }

  protected override describe(talent: CardTalent): SkillTip {
    const { temp, cardMasType, sontype } = talent;
    // Undefined means that the talent is learnt, which empties the note. For a talent that waits
    // for star 4 on a card at star 2, the note receives 4, the colour, 2 and 4.
    const missing = missingStarOf(talent);
    const star = collectionOf(cardMasType).getShanhaiStarGrade(sontype);
    const name = cardOfTalent(talent)?.name ?? "";
    return {
      titleKey: "shikigami14",
      icon: talentIcon(temp),
      name: temp.name ?? "",
      note:
        missing === undefined
          ? ""
          : Language.getString("shikgamiTal_3", name, missing, cssColor(Color.xff2d2d), star, missing),
      learnt: missing === undefined,
      blocks: [["shikigami14", temp.desc ?? ""]],
    };
  }
}
