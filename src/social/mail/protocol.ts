import type { ServerNotice } from "@/core/common/protocol";
import { push, request } from "@/core/net/messages";
import type { MailAnnex } from "./MailAnnex";

/** A mail as the lists carry it. */
export interface MailRecord extends MailAnnex {
  eid: number;
  /** Names its two texts, the title and the letter. */
  key: string;
  /** What it is about, such as an activity, for a title that names it. */
  subject?: string;
  /** When it was sent, in server seconds. */
  time: number;
  read: boolean;
  /** Set while it holds goods that were not taken. */
  hasannex: boolean;
}

/** What the player is told on opening it: all that fills the letter's text. */
export interface MailDetail {
  eid: number;
  read: boolean;
  args: NonNullable<ServerNotice["args"]>;
}

export const MAIL_SLOTS = 4;
export const MailOp = { Take: 1, TakeAll: 2 } as const;
/** In place of an id, throws away every mail that is read and empty. */
export const ALL_DONE = 0;

export const MailPush = {
  /** All mails, oldest first. */
  all: push<MailRecord[]>(22),
  details: push<MailDetail[]>(23),
  /** New or changed mails. */
  some: push<MailRecord[]>(24),
  deleted: push<{ eid: number }[]>(25),
};

export const MailRequest = {
  open: request<[null, eid: number]>(30),
  take: request<[op: number, eid?: number, _?: null]>(31),
  remove: request<[eid: number]>(31770),
};

export const mailTitleKey = (key: string): string => `mail_${key}_title`;
export const mailTextKey = (key: string): string => `mail_${key}`;
