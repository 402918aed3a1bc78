/*
 * Shows one dropped item: an icon that stands on a ground point and, for goods other than
 * currencies, a halo with light and name. After construction, a fall tosses it from its source to
 * its resting place, and a flight then carries it to a unit and disposes it. The container holds
 * the place on the ground while the icon's own y holds the height above it, so both can be tweened
 * independently. The footprint function lets a caller find a free spot before any view exists.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { currencyField } from "@/core/goods/currencies";
import { qualityColor } from "@/core/goods/qualities";
import { BitmapIcon } from "@/core/resources/BitmapIcon";
import { IconManager } from "@/core/resources/IconManager";
import type { Area, XY } from "@/core/utils/GMath";
import { Bitmap, Container, Ease, resources, Tween } from "@/engine";
import { centre, plateText } from "../avatar/plates/plateText";
import type { DropRecord } from "./protocol";

const ICON_SIZE = { currency: 30, goods: 42 };
const NAME_STYLE = { size: 13, strokeColor: 0x10141f };
const NAME = { width: 84, height: 20 };
const TOSS = { height: 46, riseMs: 160, fallMs: 440 };
export const DROP_FALL_MS = TOSS.riseMs + TOSS.fallMs;
/** The light over a rare find. */
const PULSE = { alpha: 0.45, ms: 600 };
const FLIGHT = { ms: 320, chestHeight: 55, endScale: 0.4 };

const isUnnamed = (id: number): boolean => currencyField(id) !== undefined;

/** What a drop covers round the spot where it lies. */
export function dropArea({ id }: DropRecord): Area {
  const { currency, goods } = ICON_SIZE;
  if (isUnnamed(id)) return { x: -currency / 2, y: -currency, width: currency, height: currency };
  // Goods cover 42 pixels to either side, 42 above the spot for the icon and 20 below it for the
  // name. A currency has no name, and covers only its 30-pixel icon.
  return { x: -NAME.width / 2, y: -goods, width: NAME.width, height: goods + NAME.height };
}

/** Goods that fall to the ground, lie there, and fly to whoever picks them up. */
export class DropView extends Container {
  /** What shows only while it lies on the ground. */
  private readonly halo = this.addChild(new Container()).set({ alpha: 0 });
  private readonly icon = this.addChild(new BitmapIcon());

  constructor({ id, sg }: DropRecord) {
    super();
    const size = isUnnamed(id) ? ICON_SIZE.currency : ICON_SIZE.goods;
    // The anchor at the bottom edge makes the icon stand on the spot, so y = 0 means that it
    // touches the ground.
    this.icon.set({ width: size, height: size, x: -size / 2, anchorOffsetY: size });
    this.icon.source = IconManager.getGoodsIconSrc(id);

    const { name = "", qua = 0 } = TemplateManager.getGoodsTempsById(id) ?? {};
    const color = qualityColor(qua);
    // A currency ends here with an empty halo, whatever its `sg` says.
    if (isUnnamed(id)) return;
    this.addLight("main_json.drop_glow_png", color);
    if (sg) {
      const beam = this.addLight("main_json.drop_beam_png", color);
      Tween.get(beam, { loop: true }).to({ alpha: PULSE.alpha }, PULSE.ms).to({ alpha: 1 }, PULSE.ms);
    }
    const caption = plateText({ ...NAME_STYLE, textColor: color }).set({ text: name, y: 2 });
    centre(this.halo.addChild(caption));
  }

  /** Springs out of `from` after the delay, and bounces to rest on `to`. */
  fall(from: XY, to: XY, delay: number): void {
    const startHeight = to.y - from.y;
    // The container goes to ground level at once, and the icon is lifted to make up for it. From y
    // 720 to y 800, the container sits at 800 and the icon starts at -80, rises to -126 and
    // bounces down to 0.
    this.set({ x: from.x, y: to.y, alpha: 0 });
    this.icon.y = -startHeight;
    GApp.avatarLayer.addEffect(this, true);
    Tween.get<DropView>(this).wait(delay).set({ alpha: 1 }).to({ x: to.x }, DROP_FALL_MS, Ease.quadOut);
    // The `Math.max` keeps the toss going up when the resting place is higher than the source: the
    // icon then peaks 46 pixels above the ground point.
    Tween.get(this.icon)
      .wait(delay)
      .to({ y: -Math.max(startHeight, 0) - TOSS.height }, TOSS.riseMs, Ease.quadOut)
      .to({ y: 0 }, TOSS.fallMs, Ease.bounceOut);
    Tween.get(this.halo)
      .wait(delay + DROP_FALL_MS / 2)
      .to({ alpha: 1 }, DROP_FALL_MS / 2);
  }

  /** Homes in on a unit that may be walking, and disposes itself there. */
  flyTo(unit: Readonly<XY>, delay: number): void {
    // The tween moves only this share, and the position is worked out anew at each change, because
    // the unit may move meanwhile. At 0.5 the view is halfway to a point 55 pixels above the
    // unit's, at a scale of 0.7.
    const flight = { share: 0 };
    const { x, y } = this;
    const follow = () => {
      const scale = 1 - (1 - FLIGHT.endScale) * flight.share;
      this.x = x + (unit.x - x) * flight.share;
      this.y = y + (unit.y - FLIGHT.chestHeight - y) * flight.share;
      this.set({ scaleX: scale, scaleY: scale });
    };
    // A fall still under way would go on writing x and alpha against the flight.
    Tween.removeTweens(this);
    const tween = Tween.get(flight, { onChange: follow })
      .wait(delay)
      .call(this.takeOff, this)
      .to({ share: 1 }, FLIGHT.ms, Ease.quadIn)
      .call(this.dispose, this);
    // The tween's target is a plain object and not the view, so it has to be stopped when the view
    // is disposed early.
    this.own(() => tween.stop());
  }

  private takeOff(): void {
    // The view is still transparent if it is picked up before its delay to fall has passed.
    this.alpha = 1;
    this.halo.visible = false;
    GApp.avatarLayer.addEffect(this);
  }

  private addLight(source: string, tint: number): Bitmap {
    const light = this.halo.addChild(new Bitmap(resources.getTexture(source)));
    return light.set({ tint, x: -light.width / 2, y: 10 - light.height });
  }
}
