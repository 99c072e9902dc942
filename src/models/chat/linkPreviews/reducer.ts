import { Map as Table } from "immutable";
import { change } from "@/store/change";
import { createReducer } from "@/store/createReducer";
import { putEntry } from "@/store/tables";
import { linkPreviewActions } from "./actions";
import type { LinkMetadata } from "./LinkMetadata";

export interface LinkPreviewState {
  /** Previews by URL. They stay stored after a sign-out, because web pages are not private data. */
  readonly linkPreviewData: Table<string, LinkMetadata>;
}

declare module "@/store/rootState" {
  interface RootState {
    readonly LinkPreviewModel: LinkPreviewState;
  }
}

export const linkPreviewReducer = createReducer<LinkPreviewState>(
  { linkPreviewData: Table() },
  (on) => {
    on(linkPreviewActions.onFetchLinkMetadataSuccess, (state, { payload: { targetUrl, data } }) =>
      change(state, { linkPreviewData: putEntry(state.linkPreviewData, targetUrl, data) }),
    );
  },
);
