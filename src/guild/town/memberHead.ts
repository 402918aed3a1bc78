import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { HeadRecord } from "@/widgets/names/BaseHeadView";
import type { GuildMember } from "../model/protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The head frame of the worshipped member. */
    FAMILY_WORSHIP_HEADFRAME: number;
  }
}

export const isWorshipped = ({ uid }: Pick<GuildMember, "uid">): boolean => App.family.familyInfo.swu === uid;

/** A member's head, which has a frame of honour while the guild worships it. */
export const memberHead = (member: GuildMember): HeadRecord =>
  isWorshipped(member) ? { ...member, hfrm: StaticData.FAMILY_WORSHIP_HEADFRAME } : member;
