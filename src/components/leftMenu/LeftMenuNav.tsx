import { SpacesHeader } from "./spaces/SpacesHeader";
import { SpacesNavList } from "./spaces/list/SpacesNavList";
import { TeamHeader } from "./team/TeamHeader";
import { TeamNavLinkList } from "./team/list/TeamNavLinkList";

export const LeftMenuNav = () => (
  <>
    <SpacesHeader />
    <SpacesNavList />
    <TeamHeader />
    <TeamNavLinkList />
  </>
);
