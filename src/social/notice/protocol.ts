import { push } from "@/core/net/messages";
import type { PersonCard } from "../people/PersonCard";

/** The strongest of the server has come online. */
export type LoginNotice = Pick<PersonCard, "uid" | "name" | "sex" | "head" | "hfrm" | "vip" | "svip" | "cap">;

export const NoticePush = { login: push<LoginNotice>(1346) };
