import { int } from "@/core/utils/basics";
import { ComConst } from "@/core/utils/ComConst";
import { BattleAvo } from "./BattleAvo";
import { UnitType } from "./UnitType";

const DEFAULT_ICON = 1;
const DEFAULT_REACH = 80;

/** How a monster appears: its effect, and the milliseconds until it can be attacked. */
export class ShowEffectVO {
  delay?: number;
  effect?: string;
}

export class MonsterVO extends BattleAvo {
  override type: number = UnitType.Monster;
  override atkdis = DEFAULT_REACH;
  icon = DEFAULT_ICON;
  scale = 1;
  /** 1 marks the boss wave of the tower defence. */
  spx = 0;
  /** How many layers its HP bar has. */
  hpc?: number;
  /** The picture of a player's head, where this is the copy of one. */
  portrait?: string;
  /** The kinds of its weakness and of its title. */
  foible?: number;
  forward?: number;
  /** For a boss of the war band's expedition, the heads and names that it takes in turn. */
  p3?: string | number;
  /** The skills that it can cast: levels by skill id. */
  skillmap: Readonly<Record<number, number>> | undefined;
  showEffect: ShowEffectVO | undefined;
  private showText: string | undefined;

  /** "delay|effect", from which `showEffect` follows. */
  get show(): string | undefined {
    return this.showText;
  }

  set show(text: string | undefined) {
    if (text === this.showText) return;
    this.showText = text;
    this.showEffect = new ShowEffectVO();
    const [delay, effect] = text?.split(ComConst.SPL2) ?? [];
    if (effect === undefined) return;
    this.showEffect.delay = int(Number(delay));
    this.showEffect.effect = effect;
  }

  recycle(): void {
    this.icon = DEFAULT_ICON;
    this.atkdis = DEFAULT_REACH;
    this.scale = 1;
    this.paths = undefined;
    this.id = 0;
    this.oid = 0;
    this.skillmap = undefined;
    this.spx = 0;
  }
}
