/*
 * Lists, under a banner, the realm rows that name a skill. TurnupBdSkillItem draws each of them
 * and looks up the skill itself.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { allRealms } from "@/guide/achievement/rules";
import { page, pageBanner, spacing } from "@/widgets/theme";
import { TurnupBdSkillItem } from "./TurnupBdSkillItem";

const realmSkillSkin = skin("RealmSkillView", () => {
  const skillList = list({ renderer: TurnupBdSkillItem, gap: spacing.sm });
  return { root: page(pageBanner("turnup_skill_jpg"), scroller({ flex: 1 }, skillList)), parts: { skillList } };
});

/** The skills that come with the realms. */
export class RealmSkillView extends BaseUI<PartsOf<typeof realmSkillSkin>> {
  constructor() {
    super("RealmSkillView", realmSkillSkin);
  }

  protected override initData(): void {
    // A missing or zero `skillid` is falsy and drops the realm, so the renderer is given only rows
    // with a skill to look up.
    this.parts.skillList.items = allRealms().filter(({ skillid }) => skillid);
  }
}
