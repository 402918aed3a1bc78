import { LoadingConst } from "@/core/host/LoadingConst";

/** The resource groups of the login part, without the channel's suffix. Pure: the content build imports it. */
export const LoginGroup = { loading: "loading", servers: LoadingConst.SELECTSERVER, role: "selectrole" } as const;

export function channelGroup(group: string): string {
  return group + LoadingConst.LOADING_PARAM;
}

/** The resource name of one of the login part's pictures. */
export function loginArt(name: string, ending = "png"): string {
  return `${name}${LoadingConst.LOADING_PARAM}_${ending}`;
}

/** The folders of the two models under the resource root. */
export const BONES_MAN = "bones/login_man";
export const BONES_WOMAN = "bones/login_woman";
