/*
 * Lets tests look up card systems and their owners inside the page.
 */
import { allCardSystems, ownerOf } from "@/advance/shared/growthOwners";

declare module "@tests/driver/page/scope" {
  interface Scope {
    allCardSystems: typeof allCardSystems;
    ownerOf: typeof ownerOf;
  }
}

export { allCardSystems, ownerOf };
