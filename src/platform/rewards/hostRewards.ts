import { App } from "@/core/App";
import { ExtraAction, hostOffers } from "../bridge/ExtraAction";
import { PlatformAward } from "../bridge/protocol";

/** A reward for something that is done on the host. */
export interface HostReward {
  type: PlatformAward;
  action: ExtraAction;
  /** Its texts are this key followed by "_title" and "_desc", and its banner has this name. */
  key: string;
  /** The text key of the button that starts the action. */
  actionText: string;
  /** Whether the action's status says that it has been done, so that only the claim is left. */
  isDone?(status: number): boolean;
  /** Without this, a claim takes a tap of its own once the action is done. */
  claims?: "atOnce" | "onSuccess";
  /** Announced when the host has answered the action. */
  stateEvent?: "QQ_COLOR_SIGN_STATE" | "QQ_SUBSCRIBE_STATE";
}

/** By the id of their pop-ups. */
export const hostRewards = {
  FocusWelfareFrame: {
    type: PlatformAward.Focus,
    action: ExtraAction.SHOWFOCUS,
    key: "host_focus",
    actionText: "qqcustom15",
    isDone: (status) => Boolean(status),
  },
  VerifyWelfareFrame: {
    type: PlatformAward.Verify,
    action: ExtraAction.VERIFYREALNAME,
    key: "host_verify",
    actionText: "qqcustom16",
    isDone: (status) => status === 0,
  },
  QQCollectionFrame: {
    type: PlatformAward.Collection,
    action: ExtraAction.COLLECTION,
    key: "host_collection",
    actionText: "qqcustom6",
    claims: "atOnce",
  },
  QQColorSignFrame: {
    type: PlatformAward.ColorSign,
    action: ExtraAction.ADDCOLORSIGN,
    key: "host_color_sign",
    actionText: "host_color_sign_action",
    isDone: (status) => status !== 0,
    claims: "onSuccess",
    stateEvent: "QQ_COLOR_SIGN_STATE",
  },
  QQSubscribeFrame: {
    type: PlatformAward.Subscribe,
    action: ExtraAction.SUBSCRIBE,
    key: "host_subscribe",
    actionText: "host_subscribe_action",
    claims: "onSuccess",
    stateEvent: "QQ_SUBSCRIBE_STATE",
  },
  VideoAdFrame: {
    type: PlatformAward.VideoAd,
    action: ExtraAction.VIDEOAD,
    key: "host_video",
    actionText: "host_video_action",
    claims: "onSuccess",
  },
} satisfies Record<string, HostReward>;

export type HostRewardId = keyof typeof hostRewards;

/** Whether this host has the action, and the player has yet to take its reward. */
export function isOnOffer({ action, type }: HostReward): boolean {
  return hostOffers(action) && !App.platform.isReceived(type);
}

export function isDoneOnHost({ action, isDone }: HostReward): boolean {
  const offer = vyrPlatSdk.searchExtraAction(action);
  return Boolean(offer && isDone?.(offer.status));
}

export const checkQQSubscribe = (): boolean => isOnOffer(hostRewards.QQSubscribeFrame);
export const checkQQCollection = (): boolean => isOnOffer(hostRewards.QQCollectionFrame);
export const checkQQColorSign = (): boolean => isOnOffer(hostRewards.QQColorSignFrame);
