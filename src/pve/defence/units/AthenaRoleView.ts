import { GApp } from "@/core/GApp";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import type { DefenceField } from "@/pve/defence/protocol";
import type { Direction } from "@/world/avatar/AvatarConsts";
import { AvatarName } from "@/world/avatar/plates/AvatarName";
import type { PlateRecord } from "@/world/avatar/plates/PlateRecord";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";
import { AthenaDefendHpPro } from "./AthenaDefendHpPro";

const BAR_ABOVE_HEAD = 16;

class AthenaName extends AvatarName {
  override updateData(record: PlateRecord): void {
    super.updateData(record);
    this.nameText.textColor = Color.xfad60f;
  }
}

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
    this.healthBar.set({ x: this.x - this.healthBar.width / 2, y: this.y - this.heady - BAR_ABOVE_HEAD });
  }

  protected override createPlate(): AvatarName {
    return new AthenaName();
  }

  protected override get plateHeight(): number {
    return this.heady + BAR_ABOVE_HEAD + 4;
  }
}
