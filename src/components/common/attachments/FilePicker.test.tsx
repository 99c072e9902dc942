import { act, fireEvent, screen } from "@testing-library/react-native";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { useSelector } from "@/store/views";
import { pickDocuments } from "../../../../test/platform/documentPicker";
import { renderWithState } from "../../../../test/renderWithState";
import { FilePicker } from "./FilePicker";

/** Presses "Browse", and returns the names of the files in each upload. */
async function selectAndUploadFiles() {
  const uploads: string[][] = [];
  renderWithState(
    <>
      <FilePicker onUploadFiles={(files) => uploads.push(files.map(({ name }) => name))}>
        {(openFilePicker) => <TextButton text="Browse" onPress={openFilePicker} />}
      </FilePicker>
      <AlertTexts />
    </>,
  );
  await act(async () => fireEvent.press(screen.getByText("Browse")));
  return uploads;
}

const AlertTexts = () => {
  const alerts = useSelector((state) => state.PopUpAlertsModel);
  return [...alerts.values()].map(({ id, text }) => <Text key={id}>{text}</Text>);
};

test("uploads all selected files together, with their original names", async () => {
  const names = ["my file.pdf", "100%.pdf", "a%20b.pdf"];
  pickDocuments.mockResolvedValueOnce(
    names.map((name) => ({ uri: `file:///${name}`, name, type: "", size: 1 })),
  );
  expect(await selectAndUploadFiles()).toEqual([names]);
  expect(await selectAndUploadFiles()).toEqual([]); // the second time, the user selects no file
});

test("shows an upload error when a selected file can't be read", async () => {
  pickDocuments.mockRejectedValueOnce(new Error("Gone"));
  expect(await selectAndUploadFiles()).toEqual([]);
  expect(await screen.findByText(/can’t send your file/)).toBeTruthy();
});
