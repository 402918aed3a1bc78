import { Bitmap, resources, type Texture } from "@/engine";
import { vyr } from "../log/vyr";
import { ImageIconCache } from "./caches/ImageIconCache";

/** A large named picture that is loaded only when shown. It disposes itself on leaving the stage. */
export class ImageIcon extends Bitmap {
  private resourceName = "";
  private url = "";
  private onLoadComplete?: () => void;

  constructor(source = "") {
    super();
    this.on("removedFromStage", this.dispose, this);
    this.own(() => this.withdraw());
    this.source = source;
  }

  /** The name of a picture that is a file of its own, such as "login_bg_jpg". */
  get source(): string {
    return this.resourceName;
  }

  set source(name: string) {
    if (name === this.resourceName || this.disposed) return;
    this.withdraw();
    this.resourceName = name;
    this.texture = null;
    this.url = name && urlOfPicture(name);
    ImageIconCache.instance.getIconByUrl(this.url, this.onPicture, this);
  }

  loadCompleteCall(callback: () => void, thisObject?: unknown): void {
    this.onLoadComplete = () => callback.call(thisObject);
  }

  private withdraw(): void {
    ImageIconCache.instance.clearIconByUrl(this.url, this.onPicture, this);
  }

  private onPicture(texture: Texture | undefined): void {
    this.texture = texture ?? resources.standInFor(this.resourceName);
    this.onLoadComplete?.();
  }
}

function urlOfPicture(name: string): string {
  const item = resources.getItem(name);
  if (item?.type === "image") return item.url;
  vyr.error(`${item ? "加载资源不是有效图片类型：" : "未配置资源名:"}${name}`);
  return "";
}
