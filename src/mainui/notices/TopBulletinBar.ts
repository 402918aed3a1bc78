import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, Rectangle, skin, Tween } from "@/engine";
import { banner, caption, colors } from "@/widgets/theme";
import { barMetrics } from "../barMetrics";

const WINDOW = { width: 380, height: barMetrics.bulletin.height };
const MS_PER_PIXEL = 10;
/** In a flood of news the oldest that still waits gives way. */
const MOST_WAITING = 10;

const topBulletinSkin = skin("TopBulletinBar", () => {
  const newsTxt = caption({ wordWrap: false, verticalCenter: 0, textColor: colors.text });
  const window = group({ ...WINDOW, scrollRect: new Rectangle(0, 0, WINDOW.width, WINDOW.height) }, newsTxt);
  const root = banner({ horizontalCenter: 0, ...barMetrics.bulletin }, window);
  return { root, parts: { newsTxt } };
});

/** Runs news across the top of the screen, one line after another. It is on the stage only while it has any. */
export class TopBulletinBar extends BaseUI<PartsOf<typeof topBulletinSkin>> {
  private waiting: string[] = [];

  constructor() {
    super("TopBulletinBar", topBulletinSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  static get instance(): TopBulletinBar {
    return singleton(TopBulletinBar);
  }

  /** @param news Rich text, in which whatever players wrote has been escaped. */
  add(news: string): void {
    this.waiting = [...this.waiting, news].slice(-MOST_WAITING);
    if (!this.parent) this.runNext();
  }

  /** A view that has its title there has the top of the screen to itself. */
  makeWayFor(view: BaseUI<object>): void {
    this.visible = false;
    view.own(() => {
      this.visible = true;
    });
  }

  private runNext(): void {
    const { newsTxt } = this.parts;
    const news = this.waiting.shift();
    if (news === undefined) {
      this.removeFromParent();
      return;
    }
    App.layer.addToLayer(this, Layer.Top);
    newsTxt.set({ richText: news, x: WINDOW.width });
    Tween.get(newsTxt)
      .to({ x: -newsTxt.width }, (WINDOW.width + newsTxt.width) * MS_PER_PIXEL)
      .call(this.runNext, this);
  }
}
