import { type ChildGear, GEAR_KEY, type GearType, type Outfit } from "./protocol";

/** Tries outfits on. A piece of gear is one child's at a time, so putting it on takes it off another. */
export class Wardrobe {
  private readonly gear: Record<number, ChildGear>;
  private readonly changed = new Set<number>();

  constructor(worn: Readonly<Record<number, ChildGear>>) {
    this.gear = structuredClone(worn);
  }

  gearOf(child: number): ChildGear {
    return this.gear[child] ?? {};
  }

  /** The child that wears a piece; 0 for none. */
  wearerOf(type: GearType, piece: number): number {
    const wearer = Object.entries(this.gear).find(([, gear]) => gear[GEAR_KEY[type]] === piece);
    return Number(wearer?.[0] ?? 0);
  }

  /** Piece 0 takes off what the child has on. */
  wear(child: number, type: GearType, piece: number): void {
    const key = GEAR_KEY[type];
    const wearer = piece ? this.wearerOf(type, piece) : 0;
    if (wearer === child && piece) return;
    if (wearer) this.change(wearer, { [key]: undefined });
    this.change(child, { [key]: piece || undefined });
  }

  /** Gives the best of a kind to the best of the children. */
  dressAll(children: readonly number[], type: GearType, pieces: readonly number[]): void {
    for (const [rank, child] of children.entries()) this.wear(child, type, pieces[rank] ?? 0);
  }

  changes(): Outfit[] {
    return [...this.changed].map((child) => ({
      child,
      w: this.gear[child]?.w ?? 0,
      wing: this.gear[child]?.wing ?? 0,
    }));
  }

  private change(child: number, gear: ChildGear): void {
    this.gear[child] = { ...this.gear[child], ...gear };
    this.changed.add(child);
  }
}
