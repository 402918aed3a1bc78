/*
 * Shows what the engine can draw: transforms and fills, clipping and masks, colour effects, and
 * hit testing on tap. Small factories make samples centred on (0, 0), `swinging` animates some of
 * them through a share that a callback turns into properties, and `samples` sets a named record of
 * them into a grid of captioned cards. Keeping to the common origin is what lets one card layout
 * serve pictures, shapes, text masks and containers alike.
 */
import {
  Bitmap,
  CENTER,
  ColorMatrixFilter,
  Container,
  column,
  type DisplayObject,
  Ease,
  group,
  image,
  Rectangle,
  resources,
  Shape,
  TextField,
  Tween,
  tiles,
} from "@/engine";
import { caption, colors, insetPanel, page, themeArt } from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleGoodsArt, section } from "../samples";

/** Every sample is drawn around (0, 0), within this distance. */
const REACH = 36;
const SIZE = 2 * REACH;
const CYCLE_MS = 2400;
/**
 * One row of a colour matrix: the red, green and blue weights, then alpha and offset. The weights
 * add up to 1, so using the row for all three output channels makes them equal while white stays
 * white.
 */
const GREY_ROW = [0.3086, 0.6094, 0.082, 0, 0];

/**
 * Anchors the picture at its middle, so rotation, skew and negative scale turn it in place instead
 * of swinging it out of its card.
 */
function picture(source: string): DisplayObject {
  return image(source, { width: SIZE, height: SIZE, anchorOffsetX: REACH, anchorOffsetY: REACH });
}

const goods = (index: number) => picture(sampleGoodsArt(index));

function together(...children: DisplayObject[]): Container {
  const container = new Container();
  for (const child of children) container.addChild(child);
  return container;
}

/** Swings a share between 0 and 1 for as long as the object lives. */
function swinging<Subject extends DisplayObject>(
  subject: Subject,
  show: (subject: Subject, share: number) => void,
): Subject {
  // The share begins at 0.3, reaches 1 after 1200 ms and is back at 0.3 after 2400 ms, so the loop
  // restarts without a jump.
  const swing = { share: 0.3 };
  const onChange = () => show(subject, swing.share);
  const tween = Tween.get(swing, { loop: true, onChange })
    .to({ share: 1 }, CYCLE_MS / 2, Ease.sineInOut)
    .to({ share: 0.3 }, CYCLE_MS / 2, Ease.sineInOut);
  // The tween runs on the plain `swing` object, not on the subject, so the subject must own the
  // stop or the callback would go on after it is gone.
  subject.own(() => tween.stop());
  // Applies the starting share at once, so the subject is complete before the first tick; the
  // cooldown mask would otherwise be an empty shape.
  onChange();
  return subject;
}

function sunset(): Shape {
  const stops = [
    { offset: 0, color: colors.goldLight },
    { offset: 1, color: colors.red },
  ] as const;
  return new Shape().roundRect(-REACH, -REACH, SIZE, SIZE, 12).fill({ direction: "vertical", stops });
}

/**
 * Places the corner at -REACH and leaves the anchor alone, so a sample that changes its width
 * grows to the right from a fixed left edge.
 */
function bitmap(source: string): Bitmap {
  return new Bitmap(resources.getTexture(source)).set({ x: -REACH, y: -REACH, width: SIZE, height: SIZE });
}

/**
 * Lays a bright copy over a tinted one and masks the bright copy with a sector that starts at the
 * top. A share of 0.5 ends it at 360 * 0.5 - 90 = 90 degrees, half a turn. The radius is the full
 * SIZE of 72, beyond the 51 or so from centre to corner, so the corners are covered too. The shape
 * is cleared on each change, or earlier, wider sectors would remain.
 */
function cooldown(): DisplayObject {
  const mask = swinging(new Shape(), (shape, share) =>
    shape
      .clear()
      .sector(0, 0, SIZE, -90, 360 * share - 90)
      .fill(0),
  );
  return together(goods(1).set({ tint: colors.line }), together(goods(1)).set({ mask }));
}

function flashing(): DisplayObject {
  const filter = new ColorMatrixFilter();
  // Assigns a fresh matrix at each step, with the offsets in the fifth place of the red and green
  // rows: a share of 0.5 adds 80 to red and 45 to green.
  return swinging(goods(3).set({ filters: [filter] }), (_, share) => {
    filter.matrix = [1, 0, 0, 0, 160 * share, 0, 1, 0, 0, 90 * share];
  });
}

function lights(): DisplayObject {
  const light = (x: number, y: number, color: number) => new Shape().circle(x, y, 23).fill(color);
  return together(light(0, -12, 0xe00000), light(-13, 11, 0x00c000), light(13, 11, 0x0000ff)).set({ blendMode: "add" });
}

function pressable(subject: DisplayObject): DisplayObject {
  subject.on("hoverIn", () => subject.set({ tint: colors.textGold }));
  subject.on("hoverOut", () => subject.set({ tint: colors.white }));
  return subject.on("tap", () => {
    // Drops a spring still running from an earlier tap; otherwise two tweens would pull at the
    // same scale.
    Tween.removeTweens(subject);
    Tween.get(subject.set({ scaleX: 0.6, scaleY: 0.6 })).to({ scaleX: 1, scaleY: 1 }, 600, Ease.elasticOut);
  });
}

function samples(title: string, named: Record<string, DisplayObject>): DisplayObject {
  const cards = Object.entries(named).map(([text, sample]) => {
    const frame = group({ width: SIZE, height: SIZE, elastic: false });
    // Moves a wrapper rather than the sample, because some samples use their own x and y to centre
    // themselves and would lose that. The wrapper stays out of the layout, so a sample that turns
    // or stretches cannot resize its card.
    frame.addChild(together(sample).set({ x: REACH, y: REACH, includeInLayout: false }));
    return insetPanel(
      { width: 118, padding: 8 },
      column({ ...CENTER, gap: 4, align: "center" }, frame, caption({ text })),
    );
  });
  return section(title, tiles({ columns: 4, gap: 8 }, ...cards));
}

export default defineGalleryPage({
  title: "绘制",
  build: () =>
    page(
      { gap: 14 },
      samples("变换与填充", {
        旋转: swinging(goods(0), (subject, share) => subject.set({ rotation: 90 * share })),
        镜像斜切: swinging(goods(0), (subject, share) => subject.set({ scaleX: -1, skewX: 30 * share })),
        九宫格: swinging(bitmap(themeArt("panel_gold")), (subject, share) => subject.set({ width: SIZE * share })),
        平铺: bitmap(themeArt("star")).set({ fillMode: "repeat" }),
      }),
      samples("裁剪与遮罩", {
        矩形裁剪: swinging(goods(2), (subject, share) =>
          subject.set({ scrollRect: new Rectangle(0, 0, SIZE, SIZE * share) }),
        ),
        图形遮罩: cooldown(),
        图片遮罩: sunset().set({ mask: goods(0) }),
        文字遮罩: sunset().set({ mask: new TextField().set({ text: "战", size: 64, bold: true, x: -32, y: -REACH }) }),
      }),
      samples("颜色", {
        渐变: sunset().stroke(2, colors.gold),
        叠加: lights(),
        去色: goods(3).set({ filters: [new ColorMatrixFilter([...GREY_ROW, ...GREY_ROW, ...GREY_ROW])] }),
        颜色渐动: flashing(),
      }),
      samples("点一点", {
        按边框: pressable(goods(0)),
        按像素: pressable(goods(0).set({ exactHit: true })),
        按图形: pressable(new Shape().circle(0, 0, REACH).fill(colors.jadeLight)),
      }),
    ),
});
