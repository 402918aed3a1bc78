/*
 * Builds the rules for books, shentong, secret arts and big skills over one shared SkillOwner, so
 * that they all read the same player, and gathers their attributes into one flat list.
 */
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { BOOKS, type School, SHENTONG, SkillSwitch } from "../protocol";
import { BigSkillRules } from "./BigSkillRules";
import { SchoolRules } from "./SchoolRules";
import { SecretRules } from "./SecretRules";
import type { SkillOwner } from "./SkillOwner";

/** All that a player's skills can grow by. */
export class SkillGrowth {
  readonly books: SchoolRules;
  readonly shentong: SchoolRules;
  readonly secrets: SecretRules;
  readonly big: BigSkillRules;

  constructor(private readonly owner: SkillOwner) {
    this.books = new SchoolRules(BOOKS, owner);
    this.shentong = new SchoolRules(SHENTONG, owner);
    this.secrets = new SecretRules(owner);
    this.big = new BigSkillRules(owner);
  }

  rulesOf(school: School): SchoolRules {
    return school === BOOKS ? this.books : this.shentong;
  }

  attrs(): MaybeAttrs[] {
    // Big skills add attributes only while the Book switch is open; the other three are added
    // without a check here.
    const big = this.owner.isOpen(SkillSwitch.Book) ? this.big.attrs() : [];
    return [...this.books.allAttrs(), ...this.shentong.allAttrs(), ...this.secrets.allAttrs(), ...big];
  }
}
