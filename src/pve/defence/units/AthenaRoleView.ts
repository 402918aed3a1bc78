/*
 * Puts Athena on the map as a battle avatar that stands at the field's point, with a name plate
 * and a health bar. The bar lies on the name layer and not inside the avatar, so it is moved in
 * `update` and disposed of together with the view.
 */
import { GApp } from "@/core/GApp";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import type { DefenceField } from "@/pve/defence/protocol";
import type { Direction } from "@/world/avatar/AvatarConsts";
import { AvatarNameWithBg } from "@/world/avatar/plates/AvatarNameWithBg";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { AthenaDefendHpPro } from "./AthenaDefendHpPro";

const BAR_ABOVE_HEAD = 16;

/** Athena on the map, with her name and what is left of her health. */
export class AthenaRoleView extends BattleAvatarView {
  private readonly healthBar = new AthenaDefendHpPro();

  constructor({ x, y, model, direct }: DefenceField["athena"]) {
    super();
    this.set({ x, y });
    this.direction8 = direct as Direction;
    this.updatePart(model);
    this.updateData({ name: Language.getString("athena_0") });
    this.own(() => this.healthBar.dispose());
  }

  override show(): void {
    super.show();
    GApp.avatarLayer.addName(this.healthBar);
  }

  override update(): void {
    super.update();
    // Centres the bar over the avatar: at x 500, a width of 150 puts its left edge at 425.
    this.healthBar.set({ x: this.x - this.healthBar.width / 2, y: this.y - this.heady - BAR_ABOVE_HEAD });
  }

  protected override createPlate(): AvatarNameWithBg {
    const plate = new AvatarNameWithBg();
    plate.setBgSrc("map_json.map_boss_name_bg_png");
    plate.setNameTextColor(Color.xfad60f);
    return plate;
  }

  protected override get plateHeight(): number {
    // Lifts the name to 20 above the head, 4 higher than the top edge of the bar.
    return this.heady + BAR_ABOVE_HEAD + 4;
  }
}
