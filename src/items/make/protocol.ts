import { push, request } from "@/core/net/messages";

export const MAKE_SWITCH = 162;

export const MakePush = {
  /** The instance id of the piece. It follows the push that puts it into the bag. */
  made: push<{ id: number }>(30810),
};

export const MakeRequest = {
  make: request<[]>(30810),
};
