/*
 * Shows the components that lie on top of a screen: a menu, modals, a form in a panel, a
 * confirmation and an action sheet. An overlay doesn't own its visibility here: OpenWithButton, or
 * WithState for the menu, passes a flag down and takes a close callback back. Callbacks such as
 * onClose, onSubmit and onDelete lead to that state, so an overlay stays open until its owner has
 * changed the flag.
 */
import { doNothing } from "@/components/common/doNothing";
import { ActionSheet } from "@/components/common/overlay/ActionSheet";
import { DeleteConfirmationModal } from "@/components/common/overlay/DeleteConfirmationModal";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import { InputModal } from "@/components/common/overlay/InputModal";
import { Modal } from "@/components/common/overlay/Modal";
import { FormCaption, ModalForm } from "@/components/common/overlay/ModalForm";
import { PanelModal } from "@/components/common/overlay/PanelModal";
import { PopoverMenu } from "@/components/common/overlay/PopoverMenu";
import { PickerField } from "@/components/common/PickerField";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { OpenWithButton } from "@/components/gallery/OpenWithButton";
import { WithState } from "@/components/gallery/WithState";

/**
 * The menu uses WithState because its anchor is a prop of the menu itself, so the button can't be
 * the one that OpenWithButton draws. Choosing an item and dismissing the menu both set the flag to
 * false. Submitting the form, deleting and selecting an option just close their overlay, so the
 * examples can be repeated without changing data. The picker in the form has one item and ignores
 * selection, so it stays on "website". For InputModal the name is held outside OpenWithButton, as
 * it must outlast closing and also labels the button.
 */
export const overlayExamples: readonly ComponentExamples[] = [
  {
    file: "overlay/PopoverMenu",
    states: {
      "opened by its anchor": (
        <WithState initial={false}>
          {(isVisible, setIsVisible) => (
            <PopoverMenu
              anchor={<TextButton text="More" onPress={() => setIsVisible(true)} />}
              isVisible={isVisible}
              header={<Text style={{ padding: 10, textAlign: "center" }}>More Options</Text>}
              items={["Move list", "Archive list"]}
              renderItem={(item) => <Text>{item}</Text>}
              footer={<Text style={{ padding: 10 }}>Follow List</Text>}
              onPressItem={() => setIsVisible(false)}
              onClose={() => setIsVisible(false)}
            />
          )}
        </WithState>
      ),
    },
  },
  {
    file: "overlay/Modal",
    states: {
      "opened by a button": (
        <OpenWithButton>
          {(isVisible, onClose) => (
            <Modal isVisible={isVisible} onBackdropPress={onClose}>
              <Text style={{ padding: 20, backgroundColor: colors.whiteTwoColor }}>
                Touch the backdrop to close it
              </Text>
            </Modal>
          )}
        </OpenWithButton>
      ),
    },
  },
  {
    file: "overlay/FullScreenModal",
    states: {
      "opened by a button": (
        <OpenWithButton>
          {(isVisible, onClose) => (
            <FullScreenModal isVisible={isVisible} title="Browse spaces" onClose={onClose}>
              <Text>Marketing</Text>
            </FullScreenModal>
          )}
        </OpenWithButton>
      ),
    },
  },
  {
    file: "overlay/PanelModal",
    states: {
      "in the middle, with a ModalForm": (
        <OpenWithButton text="Move list">
          {(isVisible, onClose) => (
            <PanelModal isVisible={isVisible} onClose={onClose}>
              <ModalForm title="Move list" onSubmit={onClose} onClose={onClose}>
                <FormCaption>Space:</FormCaption>
                <PickerField
                  label="Space"
                  items={[{ label: "Website", value: "website" }]}
                  selectedValue="website"
                  onSelect={doNothing}
                />
              </ModalForm>
            </PanelModal>
          )}
        </OpenWithButton>
      ),
    },
  },
  {
    file: "overlay/InputModal",
    states: {
      "opened by a button": (
        <WithState initial="Ideas">
          {(name, setName) => (
            <OpenWithButton text={name}>
              {(isVisible, onClose) => (
                <InputModal
                  isVisible={isVisible}
                  title="List name: "
                  color={colors.seafoamBlueColor}
                  storedText={name}
                  onSubmit={(text) => {
                    // The same state feeds the button's label and the modal's storedText, so
                    // submitting "Plans" in place of "Ideas" changes both, and the next opening
                    // starts from "Plans".
                    setName(text);
                    // Saving the name doesn't touch the visibility, which belongs to
                    // OpenWithButton. Without this call isVisible would stay true after a submit.
                    onClose();
                  }}
                  onClose={onClose}
                />
              )}
            </OpenWithButton>
          )}
        </WithState>
      ),
    },
  },
  {
    file: "overlay/DeleteConfirmationModal",
    states: {
      "opened by a button": (
        <OpenWithButton text="Delete">
          {(isVisible, onClose) => (
            <DeleteConfirmationModal
              isVisible={isVisible}
              title="Delete attachment"
              description="Are you sure you want to delete this attachment?"
              onClose={onClose}
              onDelete={onClose}
            />
          )}
        </OpenWithButton>
      ),
    },
  },
  {
    file: "overlay/ActionSheet",
    states: {
      "opened by a button": (
        <OpenWithButton text="Anna Nowak">
          {(isVisible, onClose) => (
            <ActionSheet
              isVisible={isVisible}
              title="Anna Nowak"
              options={["Resend invitation", "Reactivate user"].map((text) => (
                <Text key={text} style={{ color: colors.brightBlueColor, fontSize: 20 }}>
                  {text}
                </Text>
              ))}
              onClose={onClose}
              onSelectOption={onClose}
            />
          )}
        </OpenWithButton>
      ),
    },
  },
];
