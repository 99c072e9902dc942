import type { RootState } from "@/store/rootState";
import type { LinkMetadata } from "./LinkMetadata";

interface LinkProps {
  readonly targetUrl: string;
}

const selectLinkPreviewDomain = (state: RootState) => state.LinkPreviewModel;
const selectLinkPreviewDataDomain = (state: RootState) =>
  selectLinkPreviewDomain(state).linkPreviewData;
const selectLinkPreviewData = (state: RootState, { targetUrl }: LinkProps) =>
  selectLinkPreviewDataDomain(state).get(targetUrl);

export const linkPreviewSelectors = {
  selectLinkPreviewDomain,
  selectLinkPreviewDataDomain,
  selectLinkPreviewData,
  selectLinkPreviewProperty: <Name extends keyof LinkMetadata>(
    state: RootState,
    { property, ...props }: LinkProps & { readonly property: Name },
  ): LinkMetadata[Name] | undefined => selectLinkPreviewData(state, props)?.[property],
};
