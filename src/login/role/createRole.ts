/*
 * Creates a role in two steps: the platform judges the name, then the login service is asked to
 * create the role. The caller gets an answer with a code in every case, so it needs no error
 * handling of its own.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { vyr } from "@/core/log/vyr";
import { ticker } from "@/engine";
import { LoadingManager } from "../LoadingManager";
import { askService, FORM_HEADERS, GIVE_UP_MS } from "../service/askService";
import { type AccountAnswer, answers, LoginCode, type ServerEntry } from "../service/protocol";
import { QQMiniShare } from "../share/QQMiniShare";

/** Has the platform judge the name, and then sends "name?". Every failure comes back as a result code. */
export async function createRole(server: ServerEntry, sex: number, name: string): Promise<AccountAnswer> {
  try {
    // A name that the platform turns down is never sent to the service.
    if (!LoadingConst.checkState && !(await passesContentCheck(name))) return { c: LoginCode.NameForbidden };
    return await askService(creationUrl(server, sex, name), answers.account, FORM_HEADERS);
  } catch {
    return { c: LoginCode.CreationFailed };
  }
}

function passesContentCheck(name: string): Promise<boolean> {
  return new Promise((resolve, reject) => {
    // A callback that never comes would leave the caller waiting for good. The rejection ends up
    // as CreationFailed, not as a forbidden name, and a callback after it changes nothing.
    const cancel = ticker.after(GIVE_UP_MS, () => reject(new Error("The content check gave no answer")));
    vyrPlatSdk.msgSecCheck(name, (passed) => {
      cancel();
      resolve(passed);
    });
  });
}

function creationUrl({ id, an, aid }: ServerEntry, sex: number, name: string): string {
  const { openId, recentServers } = LoadingManager.instance;
  const gunfu = recentServers.length > 1 ? 1 : 0;
  const url = LoadingConst.getCreatRoleUrl(id, openId, sex, name, LoadingConst.ZONE_KEY, gunfu, an, aid);

  const share = QQMiniShare.instance;
  // The sharer is added only when it is someone other than this player and checkSign accepts it.
  if (share.shareOpenID === openId || !share.checkSign()) return url;
  vyr.log(`绑定分享人信息：shareUID:${share.shareUID}`);
  return `${url}&${LoadingConst.formatUrlParam({ shareUID: share.shareUID })}`;
}
