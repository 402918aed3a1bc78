import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { openByName } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { FrameHost } from "@/core/ui/views/BaseFrame";
import {
  Component,
  type Content,
  type DisplayObject,
  Ease,
  type Group,
  type PartsOf,
  splitContent,
  Tween,
} from "@/engine";
import { OutputAlert } from "../buy/OutputAlert";
import type { MovieEffect } from "../effects/MovieEffect";
import { frameGroupSkin } from "./FrameGroup.skin";
import { FrameEffect } from "./frameEffects";
import { isGoldRush } from "./goldRush";
import { isPictureName } from "./isPictureName";

const OPEN_MS = 140;

/** What a full screen stands in: the background, the header with title and money, and the bar with the close button. */
export class FrameGroup extends Component<PartsOf<typeof frameGroupSkin>> implements FrameHost {
  id = "";
  /** Asks the player before the close button closes the screen; it calls `leave` where that is right. */
  confirmClose: ((leave: () => void) => void) | undefined;

  private shownTitle = "";

  constructor() {
    super(frameGroupSkin);
  }

  get title(): string {
    return this.shownTitle;
  }

  set title(title: string) {
    const { titleLab, titleImg } = this.parts;
    const isPicture = isPictureName(title);
    this.shownTitle = title;
    titleLab.set({ visible: !isPicture, text: isPicture ? "" : title });
    titleImg.set({ visible: isPicture, source: isPicture ? title : undefined });
  }

  get closeButton(): DisplayObject {
    return this.parts.closeBtn;
  }

  /** Lays a picture behind the pages, in place of the plain background. */
  changeSkin(background: string | undefined): void {
    this.parts.bgImg.source = background;
  }

  /** Children go between header and tab row, and are laid out within that room. */
  override addChild<Child extends DisplayObject>(child: Child): Child {
    return this.parts.content.addChild(child);
  }

  /** Adds something that lies over the pages, whenever they come. */
  addOverlay(view: DisplayObject): void {
    this.parts.footerGroup.parent?.addChild(view);
  }

  protected override childrenCreated(): void {
    const { closeBtn, goldBtn, pointBtn, content } = this.parts;
    closeBtn.set({ silent: true }).on("tap", this.close, this);
    goldBtn.on("tap", () => OutputAlert.showSources(Currency.gold));
    pointBtn.on("tap", () => openByName("openRecharge"));
    listenWhileAlive(this, [GEvent.POINT_CHANGE], this.__pointChangeHandler2);
    if (App.gamesetting.tweenPlay) Tween.get(content.set({ alpha: 0 })).to({ alpha: 1 }, OPEN_MS, Ease.quadOut);
    this.initEffect();
  }

  protected initEffect(): void {
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    const { headerGroup, footerGroup } = this.parts;
    this.decorate(headerGroup, FrameEffect.UI_MOON, 42, 58);
    this.decorate(footerGroup, FrameEffect.UI_XIAJIAOLIZI, 23, 93);
    this.decorate(footerGroup, FrameEffect.UI_XIAJIAOLIZI, 538, 93);
    this.decorate(footerGroup, FrameEffect.FRAME_DI, 280, 0);
  }

  /** Loops an effect on a bar, beneath its texts and buttons. */
  protected decorate(bar: Group, key: string, x: number, y: number): MovieEffect {
    const effect = App.uiEffFactory.getMovieEffect(key).set({ x, y, includeInLayout: false });
    bar.addChildAt(effect, 1).play(key);
    return effect;
  }

  private close(): void {
    const leave = () => App.ui.close(this.id);
    App.sound.playEff(SoundIds.click_5);
    if (this.confirmClose) this.confirmClose(leave);
    else leave();
  }

  private __pointChangeHandler2(): void {
    const { goldBtn, pointBtn } = this.parts;
    if (!App.goods.showGetPoint) {
      goldBtn.roll();
      pointBtn.roll();
    } else if (!goldBtn.isOutdated || !isGoldRush()) {
      goldBtn.playChange();
      pointBtn.playChange();
    }
  }
}

export interface FrameProps {
  /** One of the variants of `FrameGroup`. */
  kind?: new () => FrameGroup;
  /** A picture behind the pages. */
  background?: string;
}

/** The root of a full screen's skin: `const frameGroup = fullFrame("bag_title", page(goods, footer(smeltBtn)))`. */
export function fullFrame(titleKey: string | undefined, ...content: Content<FrameProps>): FrameGroup {
  const [{ kind: Kind = FrameGroup, background }, children] = splitContent(content);
  const frameGroup = new Kind();
  if (titleKey) frameGroup.title = titleOf(titleKey);
  frameGroup.changeSkin(background);
  for (const child of children) frameGroup.addChild(child);
  return frameGroup;
}

/** The text of a key; a picture stands for itself. */
export function titleOf(keyOrPicture: string): string {
  return isPictureName(keyOrPicture) ? keyOrPicture : Language.getString(keyOrPicture);
}
