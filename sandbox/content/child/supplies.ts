import { ChildType } from "@/child/model/protocol";
import { itemOf } from "../advance/shared/RowBook";

export const CHILD_CHAPTER = 42;

/** What a normal and a senior birth take, so many at a time. */
export const BirthGoods = { normal: itemOf(ChildType.Child, 901), senior: itemOf(ChildType.Child, 902) } as const;
export const BIRTH_COUNT = 10;
