import { Component, PureComponent } from "react";

// For the few views that have to be classes. All their methods are bound to the view as it is made:
// one can be handed out as a callback, and taken back later, since it is always the same function.

export class BaseComponent<Props = object, State = object> extends Component<Props, State> {
  constructor(props: Props) {
    super(props);
    bindMethods(this);
  }
}

export class BasePureComponent<Props = object, State = object> extends PureComponent<Props, State> {
  constructor(props: Props) {
    super(props);
    bindMethods(this);
  }
}

function bindMethods(view: object) {
  let methods: object = Object.getPrototypeOf(view);
  while (methods !== Component.prototype && methods !== PureComponent.prototype) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(methods))) {
      // The most derived class comes first: what it overrides is already bound.
      const isNew = typeof value === "function" && !Object.hasOwn(view, name);
      if (isNew && name !== "constructor") Reflect.set(view, name, value.bind(view));
    }
    methods = Object.getPrototypeOf(methods);
  }
}
