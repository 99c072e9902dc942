/*
 * Shows what users see while something loads, fails, is counted or is ticked off. Most examples
 * are fixed pictures of one state; the checkboxes and the toast react to a press. Loading is held
 * open by a component that never arrives, so the boundary examples stay in their waiting state.
 * Views with a set height give room to components that fill or are placed within their parent.
 */
import { lazy } from "react";
import { View } from "react-native";
import { Button } from "@/components/common/Button";
import { doNothing } from "@/components/common/doNothing";
import { FailurePlaceholder } from "@/components/common/FailurePlaceholder";
import { Checkbox } from "@/components/common/indicators/Checkbox";
import { ColoredLoader } from "@/components/common/indicators/ColoredLoader";
import { CountBadge } from "@/components/common/indicators/CountBadge";
import { ListSkeleton } from "@/components/common/indicators/ListSkeleton";
import { Loader } from "@/components/common/indicators/Loader";
import { LoadingBoundary } from "@/components/common/indicators/LoadingBoundary";
import { MascotPlaceholder } from "@/components/common/MascotPlaceholder";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { useToast } from "@/components/common/useToast";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { WithState } from "@/components/gallery/WithState";

/**
 * The promise never settles, so React suspends for as long as this is mounted and the nearest
 * boundary keeps its fallback. It is created once at module level, because a lazy component made
 * during a render would be a new type each time. The never type lets it pass as a component module
 * without supplying one.
 */
const NeverLoaded = lazy(() => new Promise<never>(() => {}));

/**
 * A component of its own because useToast is a hook and needs one to hold its state.
 */
function ToastExample() {
  // The hook returns both the trigger and the element to show, and the caller decides where that
  // element goes.
  const { showToast, toast } = useToast();
  // Leaving out {toast} would make the button appear dead, since nothing else here draws the
  // message. The fixed height with content at the bottom keeps the example compact.
  return (
    <View style={{ height: 100, justifyContent: "flex-end" }}>
      <Button text="Invite" onPress={() => showToast("User is already in organization")} />
      {toast}
    </View>
  );
}

/**
 * The checkboxes pass no new value to onPress, so the handler inverts the current one. The badge
 * counts sit at the limits where its text gets wider or changes: 9 to 10, and 100 to 101.
 * "website" has a colour in the example store, while the conversation id "anna mia" is two user
 * ids joined by a space. The second LoadingBoundary sits in a View 40 high, so its row keeps its
 * size without a loader.
 */
export const indicatorExamples: readonly ComponentExamples[] = [
  {
    file: "indicators/Checkbox",
    states: {
      "not ticked": (
        <WithState initial={false}>
          {(isChecked, setIsChecked) => (
            <Checkbox
              label="Accept the terms"
              isChecked={isChecked}
              onPress={() => setIsChecked(!isChecked)}
            />
          )}
        </WithState>
      ),
      "ticked, in the colour of a space": (
        <WithState initial={true}>
          {(isChecked, setIsChecked) => (
            <Checkbox
              label="Buy paper"
              color={colors.seafoamBlueColor}
              isChecked={isChecked}
              onPress={() => setIsChecked(!isChecked)}
            />
          )}
        </WithState>
      ),
    },
  },
  {
    file: "indicators/CountBadge",
    states: {
      "one digit": <CountBadge count={9} />,
      "two digits": <CountBadge count={10} />,
      "three digits": <CountBadge count={100} />,
      "more than 100": <CountBadge count={101} />,
      "in the colours of the bell": (
        <CountBadge count={3} color={colors.coralPinkColor} textColor={colors.darkTwoColor} />
      ),
    },
  },
  {
    file: "indicators/Loader",
    states: {
      large: <Loader />,
      small: <Loader size="small" />,
      "in the colour of a space": <Loader color={colors.seafoamBlueColor} />,
    },
  },
  {
    file: "indicators/ColoredLoader",
    states: {
      "for a space": <ColoredLoader objectId="website" />,
      "for a conversation": <ColoredLoader objectId="anna mia" />,
    },
  },
  {
    file: "indicators/LoadingBoundary",
    states: {
      "with a fallback": (
        <LoadingBoundary fallback={<Loader />}>
          <NeverLoaded />
        </LoadingBoundary>
      ),
      "without a loader": (
        <View style={{ height: 40 }}>
          <LoadingBoundary disableLoader>
            <NeverLoaded />
          </LoadingBoundary>
        </View>
      ),
    },
  },
  {
    file: "indicators/ListSkeleton",
    background: colors.darkTwoColor,
    states: {
      "in the side menu": (
        <View style={{ height: 200, paddingLeft: 25, paddingRight: 15 }}>
          <ListSkeleton foregroundColor={colors.duskColor} />
        </View>
      ),
      "without animation": (
        <View style={{ height: 100 }}>
          <ListSkeleton backgroundColor={colors.duskColor} isAnimationEnabled={false} />
        </View>
      ),
    },
  },
  {
    file: "MascotPlaceholder",
    background: colors.whiteTwoColor,
    states: {
      "with a button": (
        <View style={{ height: 400 }}>
          <MascotPlaceholder
            mascot={imageAssets.CHARACTER_1}
            title="Hello there!"
            subTitle="Looks like you are not a member of any Space."
          >
            <Button text="Create Space" onPress={doNothing} />
          </MascotPlaceholder>
        </View>
      ),
    },
  },
  {
    file: "FailurePlaceholder",
    background: colors.whiteTwoColor,
    states: {
      "with a retry button": (
        <View style={{ height: 400 }}>
          <FailurePlaceholder text="We can't load this card." onPress={doNothing} />
        </View>
      ),
    },
  },
  {
    file: "useToast",
    states: { "shown by a button": <ToastExample /> },
  },
];
