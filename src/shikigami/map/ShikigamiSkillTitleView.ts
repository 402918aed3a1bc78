import { SkillNameView } from "@/battle/visuals/banners/SkillNameView";

/** The name of a companion's skill. Each slot keeps its one, which leaves the map between two casts. */
export class ShikigamiSkillTitleView extends SkillNameView {
  protected override finish(): void {
    this.recycle();
  }
}
