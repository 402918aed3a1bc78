import type { LoaderVO } from "@/core/resources/loader/LoaderVO";
import type { SpriteSheet } from "@/engine";
import { EffectItemVO } from "./EffectItemVO";
import { type EffectDescription, FACING_DOWN } from "./effectFormat";

/** The layers of an effect for one direction. */
export interface EffectSheetVO {
  readonly angle: number;
  /** -1 for a mirrored copy. */
  readonly scaleX: number;
  readonly items: readonly EffectItemVO[];
  readonly belowList: readonly EffectItemVO[];
}

/** Each direction that faces left, and the one whose art it mirrors. */
const MIRROR_SOURCES: Record<number, number> = { 6: 4, 7: 3, 8: 2 };

/** One loaded effect. A sheet that failed to load has no directions. */
export class EffectSheetData {
  jsonObj: Partial<EffectDescription>;
  private readonly $eff = new Map<number | undefined, EffectSheetVO>();

  constructor(
    readonly key: string,
    sheet?: SpriteSheet,
    private readonly jsonLvo?: LoaderVO,
  ) {
    this.jsonObj = { directions: {}, ...sheet?.data };
    for (const [direction, { angle = 0, items: layers }] of Object.entries(this.jsonObj.directions ?? {})) {
      const items = layers.map(({ frames, ...settings }) => {
        const textures = frames.flatMap((name) => sheet?.getTexture(name) ?? []);
        return new EffectItemVO(textures, settings);
      });
      this.$eff.set(Number(direction), { angle, scaleX: 1, items, belowList: items.filter((item) => item.below) });
    }
  }

  /** Milliseconds a frame, where the art says. */
  get ftime(): number | undefined {
    return this.jsonObj.ftime;
  }

  get shootSpeed(): number | undefined {
    return this.jsonObj.shootSpeed;
  }

  /** The direction's own record, else its mirror image's, else the one facing down. */
  getBySkillByDir(direction: number): EffectSheetVO | undefined {
    const own = this.$eff.get(direction);
    if (own) return own;
    const opposite = this.$eff.get(MIRROR_SOURCES[direction]);
    return opposite ? this.copyMirror(opposite) : this.$eff.get(FACING_DOWN);
  }

  copyMirror(record: EffectSheetVO): EffectSheetVO {
    return { ...record, scaleX: -1 };
  }

  dispose(): void {
    this.jsonObj = {};
    this.$eff.clear();
    this.jsonLvo?.dispose();
  }
}
