import { push, request } from "@/core/net/messages";

export interface GmCommandInfo {
  id: number;
  name: string;
  /** The command text, with a placeholder between apostrophes for each value to be typed in. */
  script: string;
}

/** The command whose console entry offers a list of goods. */
export const GM_GIVE_GOODS_ID = 10004;

export const GmPush = {
  commands: push<GmCommandInfo[]>(30120),
};

/** The server answers these for game masters only. */
export const GmRequest = {
  commands: request(30120),
  run: request<[commandText: string]>(30121),
};
