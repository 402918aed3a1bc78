import { resources } from "@/engine";
import { AvatarName } from "./AvatarName";
import { HealthBar } from "./HealthBar";

/** The background has an emblem to the left of the bar and room for the name above it. */
const FILL_INSET = { x: 25, y: 13 };
const NAME_OFFSET = { x: 8, y: -4 };

/** A monster's name and health. */
export class HpName extends AvatarName {
  readonly bar = this.addChildAt(new HealthBar("main_json.hp_npc_bg_png", "main_json.hp_npc_png", FILL_INSET), 0);

  override updateHp(force = false): void {
    this.bar.showHealth(this._avo?.attr, force);
  }

  /** Marks the monster as an elite. */
  updateHpBg(): void {
    this.bar.background.texture = resources.getTexture("main_json.hp_npc_bg1_png") ?? null;
  }

  protected override showName(name: string): void {
    super.showName(name);
    this.nameText.x += NAME_OFFSET.x;
    this.nameText.y = NAME_OFFSET.y;
    this.updateHp(true);
  }
}
