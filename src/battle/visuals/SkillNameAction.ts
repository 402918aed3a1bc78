import { App } from "@/core/App";
import { Slot } from "@/core/features/Slot";
import { GObj } from "@/core/pools/GObj";
import { IconManager } from "@/core/resources/IconManager";
import { singleton } from "@/core/utils/singleton";
import { resources, type Texture } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { SkillBustView } from "./banners/SkillBustView";
import { SkillNameView } from "./banners/SkillNameView";
import { SkillTitleView } from "./banners/SkillTitleView";
import { skillNameImage } from "./fightArt";
import { isFightInSight } from "./isFightInSight";

const BUST_BELOW_CENTRE = 280;

export interface SkillTitle {
  /** A change of map disposes of a title that is showing. */
  readonly disposed: boolean;
  setName(texture: Texture | undefined): void;
  start(x: number, y: number): void;
}

/** A feature's own kind of title: how to make one, and where the picture of a name lies if not with the others. */
export interface SkillTitleKind {
  create(): SkillTitle;
  imageOf?(key: string): string;
}

export const shikigamiTitleSlot = new Slot<SkillTitleKind>("skill title of a shikigami");
export const skyPalaceTitleSlot = new Slot<SkillTitleKind>("skill tip of the sky-palace war");

/** Announces a skill by its name. A picture is fetched by the first cast, and shows from the next one on. */
export class SkillNameAction {
  /** By URL; nothing while the picture is on its way. */
  private readonly textures = new Map<string, Texture | undefined>();
  private readonly ownTitles = new Map<SkillTitleKind, Map<number | string, SkillTitle>>();
  private titleView: SkillTitleView | undefined;
  private bustDisplay: BonesDisplay | undefined;
  private heroView: SkillBustView | undefined;

  static get instance(): SkillNameAction {
    return singleton(SkillNameAction);
  }

  static do(key: string | undefined, x: number, y: number, withIcon = false): void {
    if (!key || !isFightInSight()) return;
    if (withIcon) SkillNameAction.instance.showTitle(key);
    else SkillNameAction.instance.showName(key, x, y);
  }

  static do_shikigami(key: string | undefined, x: number, y: number, shikigamiId: number): void {
    SkillNameAction.instance.showOwnTitle(shikigamiTitleSlot.get(), shikigamiId, key, x, y);
  }

  static do_lingxiaowar(key: string | undefined, x: number, y: number, slotKey: number | string): void {
    SkillNameAction.instance.showOwnTitle(skyPalaceTitleSlot.get(), slotKey, key, x, y);
  }

  /** Fetches the names of skills that will be cast, so that even the first cast shows its own. */
  static prepare(keys: readonly string[]): void {
    for (const key of keys) SkillNameAction.instance.textureOf(skillNameImage(key));
  }

  /** Plays a skeletal picture once in the middle of the screen. */
  static bust(model: string | undefined, action?: string): void {
    if (model && isFightInSight()) SkillNameAction.instance.showBust(model, action);
  }

  /** Sweeps the player's own bust in from the left. */
  static heroBust(): void {
    if (!isFightInSight()) return;
    SkillNameAction.instance.heroView ??= new SkillBustView();
    SkillNameAction.instance.heroView.start();
  }

  private showName(key: string, x: number, y: number): void {
    const texture = this.textureOf(skillNameImage(key));
    if (!texture) return;
    const view = GObj.create(SkillNameView);
    view.setName(texture);
    view.start(x, y);
  }

  private showTitle(key: string): void {
    this.titleView ??= new SkillTitleView();
    this.titleView.setName(this.textureOf(skillNameImage(key)), this.textureOf(skillNameImage(`${key}_icon`)));
    this.titleView.start();
  }

  private showOwnTitle(kind: SkillTitleKind | undefined, owner: number | string, key = "", x = 0, y = 0): void {
    if (!kind || !key || !isFightInSight()) return;
    const titles = this.ownTitles.get(kind) ?? new Map<number | string, SkillTitle>();
    const kept = titles.get(owner);
    const title = kept && !kept.disposed ? kept : kind.create();
    this.ownTitles.set(kind, titles.set(owner, title));
    title.setName(this.textureOf((kind.imageOf ?? skillNameImage)(key)));
    title.start(x, y);
  }

  private showBust(model: string, action: string | undefined): void {
    this.bustDisplay ??= createBustDisplay();
    const { topLayer, width, height } = App.layer;
    topLayer.addChild(this.bustDisplay.set({ x: width / 2, y: height / 2 + BUST_BELOW_CENTRE }));
    this.bustDisplay.source = IconManager.getBonesByName(model);
    this.bustDisplay.play(action, 1);
  }

  private textureOf(url: string): Texture | undefined {
    if (!this.textures.has(url)) {
      this.textures.set(url, undefined);
      void resources.loadTexture(url).then((texture) => {
        if (resources.getTexture(url) || !resources.has(url)) this.textures.set(url, texture);
        else this.textures.delete(url);
      });
    }
    return this.textures.get(url);
  }
}

function createBustDisplay(): BonesDisplay {
  const display = new BonesDisplay().set({ touchEnabled: false, touchChildren: false });
  display.on("complete", () => {
    display.source = "";
    display.stop();
    display.removeFromParent();
  });
  return display;
}
