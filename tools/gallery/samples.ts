// Small things that several pages show.
import { CENTER, column, type DisplayObject, type Group, group, image, row } from "@/engine";
import { heading, qualityFrame, sectionHeading, spacing } from "@/widgets/theme";

/**
 * `sampleGoodsArt` wraps at this number, so pictures 0 to 4 have to exist: index 7 shows
 * `goods_2`.
 */
const SAMPLE_GOODS = 5;

/**
 * The name becomes part of a resource key: `horse` gives `gallery_json.gallery_horse_png`.
 */
export function sampleArt(name: string): string {
  return `gallery_json.gallery_${name}_png`;
}

export function sampleGoodsArt(index: number): string {
  return sampleArt(`goods_${index % SAMPLE_GOODS}`);
}

/**
 * Marks are passed after the frame and the picture, so that they are later children than both.
 */
export function sampleGoods(index: number, quality: number, ...marks: DisplayObject[]): Group {
  const picture = image(sampleGoodsArt(index), { ...CENTER, width: 64, height: 64 });
  return group({ elastic: false }, qualityFrame(quality), picture, ...marks);
}

export function section(text: string, ...children: DisplayObject[]): Group {
  return column({ gap: spacing.md }, sectionHeading(heading({ text })), ...children);
}

export function spread(...children: DisplayObject[]): Group {
  return row({ justify: "evenly" }, ...children);
}
