import type { LaunchParams } from "./PlatformSdk";
import { TextureCompressType } from "./TextureCompressType";
import { UrlParamKey } from "./UrlParamKey";

const HOST_KINDS = ["browser", "qq", "wx", "tamsin", "ios", "android"] as const;
export type HostKind = (typeof HOST_KINDS)[number];

const DEVICE_FIELDS = ["is_native", "nat_device", "dev_model", "dev_sdk", "dev_version", "dev_firm"] as const;

type Query = Record<string, string | number | undefined>;

/** What both parts of the client know about the host, the channel and the login service. */
export class LoadingConst {
  static readonly SELECTSERVER = "selectserver";
  static readonly POINT_REPORT = "point";
  static readonly REGISTER_REPORT = "register";
  static readonly CREATE_REPORT = "create";
  /** Under the resource root; the name of a full-screen plate follows. */
  static readonly BONES_PLATE = "bones/plate_";
  static readonly MOBILE_FRAME_RATE = 60;

  /** The zone key of the publishing channel, and the channel's own key. */
  static ZONE_KEY = "dev";
  static SN_KEY = "";
  static SN_OPENID = "";
  static SYS_OS = "";
  /** 1 in a build under review. */
  static checkState = 0;
  /** Present only in a native shell. */
  static deviceInfo?: Record<string, string>;
  /** The build of one publishing channel, which tells iOS devices apart in its reports. */
  static IS_ORVIK = false;
  static DEBUG = false;
  static IS_MOBILE = false;
  static host: HostKind = "browser";
  /** Goes into every resource and group name of the login part, for channels with art of their own. */
  static LOADING_PARAM = "";
  /** The resource root, ending in "/". */
  static res_path = "resource/";
  static TEXTURE_COMPRESSED: TextureCompressType = TextureCompressType.none;
  /** The base address of the login service, up to the path word. */
  static serverAdd = "/login/";

  static get IS_QQ_MINI(): boolean {
    return LoadingConst.host === "qq";
  }

  static get IS_WX_MINI(): boolean {
    return LoadingConst.host === "wx";
  }

  static get IS_TAMSIN(): boolean {
    return LoadingConst.host === "tamsin";
  }

  static get IS_MINI_GAME(): boolean {
    return LoadingConst.IS_QQ_MINI || LoadingConst.IS_WX_MINI;
  }

  static get IS_IOS_NATIVE(): boolean {
    return LoadingConst.host === "ios";
  }

  static get IS_ANDROID_NATIVE(): boolean {
    return LoadingConst.host === "android";
  }

  static get IS_NATIVE(): boolean {
    return LoadingConst.IS_IOS_NATIVE || LoadingConst.IS_ANDROID_NATIVE;
  }

  /** Fills the constants from the platform SDK and the browser. */
  static init(): void {
    const params = vyrPlatSdk.getAllURLParam();
    LoadingConst.host = HOST_KINDS.find((kind) => kind === params[UrlParamKey.HOST]) ?? "browser";
    LoadingConst.ZONE_KEY = params[UrlParamKey.ZONE_KEY] || LoadingConst.ZONE_KEY;
    LoadingConst.SN_KEY = params[UrlParamKey.SN_KEY] ?? "";
    // Both flags switch checks off, so a player must not be able to set them in a released build.
    LoadingConst.DEBUG = import.meta.env.DEV && params[UrlParamKey.DEBUG] === "1";
    LoadingConst.checkState = Number(import.meta.env.VITE_REVIEW_BUILD === "1");
    LoadingConst.serverAdd = import.meta.env.VITE_LOGIN_SERVICE;
    LoadingConst.IS_MOBILE = LoadingConst.host !== "browser" || matchMedia("(pointer: coarse)").matches;
    LoadingConst.res_path = vyrPlatSdk.getResPath() || import.meta.env.VITE_RESOURCE_ROOT;
  }

  /** A build under review for the iOS shell must not be seen to download anything. */
  static iosHideProgress(): boolean {
    return LoadingConst.IS_IOS_NATIVE && LoadingConst.checkState !== 0;
  }

  static getServerAdd(): string {
    return LoadingConst.serverAdd;
  }

  /** A query string in the order of the fields. Values are escaped here, so pass them as they are. */
  static formatUrlParam(query: Query): string {
    return Object.entries(query)
      .flatMap(([key, value]) => (value === undefined ? [] : `${encodeURIComponent(key)}=${encodeURIComponent(value)}`))
      .join("&");
  }

  /** Also completes the launch parameters with the two keys, and notes the device of a native shell. */
  static getRecentUrl(params: LaunchParams): string {
    params[UrlParamKey.ZONE_KEY] ??= LoadingConst.ZONE_KEY;
    params[UrlParamKey.SN_KEY] ??= LoadingConst.SN_KEY;
    if (params.is_native === "1") {
      LoadingConst.deviceInfo = Object.fromEntries(DEVICE_FIELDS.map((field) => [field, params[field] ?? ""]));
    }
    return serviceUrl("recent", params);
  }

  static getAllServerListUrl(openId: string, zoneKey: string): string {
    return serviceUrl("list", { openId, zoneKey });
  }

  static getNoticeUrl(): string {
    return serviceUrl("notice", { zoneKey: LoadingConst.ZONE_KEY });
  }

  static getUIDUrl(id: number, openId: string, an: string, aid: number): string {
    return serviceUrl("uid", { openId, id, an, aid, snKey: LoadingConst.SN_KEY || undefined, ...clientFields() });
  }

  static getCreatRoleUrl(
    id: number,
    openId: string,
    sex: number,
    name: string,
    zoneKey: string,
    gunfu: number,
    an: string,
    aid: number,
  ): string {
    return serviceUrl("name", {
      openId,
      id,
      sex,
      name,
      gunfu,
      an,
      aid,
      snKey: LoadingConst.SN_KEY,
      ...clientFields(),
      zoneKey,
    });
  }
}

function serviceUrl(pathWord: string, query: Query): string {
  return `${LoadingConst.getServerAdd()}${pathWord}?${LoadingConst.formatUrlParam(query)}`;
}

function clientFields(): Query {
  return {
    check: LoadingConst.checkState,
    snopenid: LoadingConst.SN_OPENID || undefined,
    ...LoadingConst.deviceInfo,
    tskey: vyrPlatSdk.getUrlParam(UrlParamKey.TS_KEY),
  };
}
