import { webClientForTestFile } from "../../../test/client";
import { modalsActions, ModalType } from "./actions";
import { modalsSelectors } from "./selectors";

const client = webClientForTestFile();

test("remembers for each user which modals the user does not want to see again", async () => {
  const modalType = ModalType.PORTFOLIO_PERFORMANCE_INFO_MODAL;
  const { onGetDidUserCloseModalUltimately, onSaveDidUserCloseModalUltimately } = modalsActions;
  const loadSetting = async () => {
    client.dispatch(onGetDidUserCloseModalUltimately(modalType));
    await client.hasEnded("getDidUserCloseModalUltimately", modalType);
    return modalsSelectors.selectDidUserCloseModalUltimately(client.state(), { modalType });
  };
  const { setUserId } = client.container.VendaroClient.userContext;
  setUserId("anna");
  client.dispatch(onSaveDidUserCloseModalUltimately(modalType, true));
  expect(await loadSetting()).toBe(true);
  setUserId("mia");
  expect(await loadSetting()).toBe(false);
});
