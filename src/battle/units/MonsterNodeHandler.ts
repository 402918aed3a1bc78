import { GMath } from "@/core/utils/GMath";
import { random } from "@/engine";
import type { NodeVO } from "@/world/map/NodeVO";
import type { AttackVO } from "../records/AttackVO";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { MonsterHandler } from "./MonsterHandler";

/** The time between two of its lines. */
const SPEECH_PAUSE = { min: 4000, max: 8000 };

/** A boss that the server runs. It keeps its place, and attacks when the server says so. */
export class MonsterNodeHandler extends MonsterHandler<NodeVO> {
  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    return this._die || this._avo.is_dizzy ? undefined : this.strike(foe);
  }

  protected override showComplete(): void {
    super.showComplete();
    this.speak();
  }

  protected override pressOn(): void {
    if (this._selectedFoe && !this._die) this.face(this._selectedFoe);
  }

  private speak(): void {
    const line = random.pick(this._avo.chatPops ?? []);
    if (!line) return;
    this.chatPop(line);
    this.after(GMath.randomInt(SPEECH_PAUSE.min, SPEECH_PAUSE.max), () => this.speak());
  }
}
