import { splitQuery, type VersionController } from "@/engine";
import { vyr } from "../log/vyr";

/** Maps resource paths to the names that a native shell stores its files under. */
export class NativeUrlController implements VersionController {
  /** Path under the resource root → stored file name. */
  static versionInfo?: Readonly<Record<string, string>>;

  resRoot = "";

  init(): void {
    this.resRoot = vyrPlatSdk.getResPath();
    vyr.log(`初始化资源地址映射！配置文件加载：${NativeUrlController.versionInfo !== undefined}`);
  }

  getRelativePath(url: string): string {
    return splitQuery(url.replaceAll("\\", "/").replace(this.resRoot, ""))[0];
  }

  getVirtualUrl(url: string): string {
    const stored = NativeUrlController.versionInfo?.[this.getRelativePath(url)];
    return stored ? this.resRoot + stored + splitQuery(url)[1] : url;
  }
}
