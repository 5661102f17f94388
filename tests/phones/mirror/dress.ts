// Gives an element its view's frame, roles and labels, and enough of its look to read a failed test's picture.
import {Edge} from 'yoga-layout'
import {isDrawing, isInput, isScroller, type Props, type ShadowNode, type View} from '../native/views'

type State = {deaf: boolean; covered: boolean}

const px = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value ?? ''))

const colour = (argb: unknown) =>
  typeof argb === 'number'
    ? `rgb(${(argb >>> 16) & 255} ${(argb >>> 8) & 255} ${argb & 255} / ${(argb >>> 24) / 255})`
    : ''

function setAttributes(element: Element, values: Record<string, unknown>) {
  for (const [name, value] of Object.entries(values)) {
    if (value == null || value === '') element.removeAttribute(name)
    else element.setAttribute(name, String(value))
  }
}

export function svgTagOf({name}: View) {
  if (name.includes('SvgView')) return 'svg'
  if (name === 'RNSVGGroup') return 'g'
  return name.match(/^RNSVG(Path|Circle|Rect|Line|Text|TSpan)$/)?.[1]?.toLowerCase() ?? 'defs'
}

function dressShape(element: Element, props: Props) {
  for (const name of 'd cx cy r x1 x2 y1 y2 x y width height rx'.split(' ')) {
    setAttributes(element, {[name]: props[name]?.toString()})
  }
  const own = (props.propList ?? []) as string[]
  for (const name of ['fill', 'stroke'].filter(name => own.includes(name))) {
    const paint = props[name] as {payload?: number; brushRef?: string} | undefined
    // One blue stands for every gradient.
    setAttributes(element, {[name]: colour(paint?.payload) || (paint?.brushRef ? '#5b93e0' : 'none')})
  }
  if (own.includes('strokeWidth')) setAttributes(element, {'stroke-width': props.strokeWidth})
  if (props.vbWidth) {
    const viewBox = [props.minX, props.minY, props.vbWidth, props.vbHeight].join(' ')
    setAttributes(element, {viewBox, preserveAspectRatio: props.align})
  }
  if (props.content) element.textContent = String(props.content)
}

function boxStyle(view: View, props: Props, {covered}: State) {
  const {x, y, width, height} = view.frame
  const border = (side: string) =>
    `${props[`border${side}Width`] ?? props.borderWidth ?? 0}px solid ${colour(props[`border${side}Color`] ?? props.borderColor) || 'transparent'}`
  const padding = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left].map(edge => px(view.box!.getComputedPadding(edge)))
  const steps = ((props.transform ?? []) as object[]).flatMap(step => Object.entries(step))
  return {
    position: 'absolute',
    left: px(x - view.parent!.box!.getComputedBorder(Edge.Left)),
    top: px(y - view.parent!.box!.getComputedBorder(Edge.Top)),
    width: px(width),
    height: px(height),
    padding: view.name === 'RCTText' || isInput(view) ? padding.join(' ') : '0',
    zIndex: props.zIndex ?? 0,
    display: covered || props.display === 'none' ? 'none' : '',
    opacity: props.opacity ?? '',
    overflow: isScroller(view) ? 'auto' : props.overflow === 'hidden' || props.numberOfLines ? 'clip' : 'visible',
    whiteSpace: props.numberOfLines === 1 || height < 2 * (props.lineHeight ?? 0) ? 'pre' : 'pre-wrap',
    borderLeft: border('Left'),
    borderTop: border('Top'),
    borderRight: border('Right'),
    borderBottom: border('Bottom'),
    borderRadius: px(props.borderRadius),
    transform: steps.map(([name, value]) => `${name}(${name.startsWith('translate') ? px(value) : value})`).join(' '),
  }
}

function gradient({backgroundImage}: Props) {
  const stops = (backgroundImage as {colorStops: {color: number}[]}[] | undefined)?.[0]?.colorStops
  return stops && `linear-gradient(${stops.map(({color}) => colour(color)).join()})`
}

function dressInput(input: HTMLInputElement, props: Props) {
  const type = props.secureTextEntry ? 'password' : undefined
  setAttributes(input, {placeholder: props.placeholder, maxlength: props.maxLength, type})
  input.readOnly = props.editable === false || Boolean(props.readOnly)
  if (props.text != null && input.value !== props.text) input.value = props.text
}

export function dress(element: HTMLElement, node: ShadowNode, state: State) {
  const {view} = node
  const props = {...node.props, ...view.moved}
  if (isDrawing(view)) dressShape(element, props)
  if (isInput(view)) dressInput(element as HTMLInputElement, props)

  const picture = view.name.includes('ExpoImage') && (props.source as {uri?: string}[] | undefined)?.[0]?.uri
  Object.assign(element.style, view.box && boxStyle(view, props, state), {
    pointerEvents: state.deaf || props.pointerEvents === 'box-none' ? 'none' : 'auto',
    background: picture
      ? `url("${picture}") center/${props.contentFit ?? 'cover'} no-repeat`
      : gradient(props) || colour(props.backgroundColor),
    color: colour(props.color),
    fontSize: px(props.fontSize),
    lineHeight: px(props.lineHeight),
    fontWeight: props.fontWeight ?? '',
    textAlign: props.textAlign ?? '',
  })

  const role = props.role ?? props.accessibilityRole ?? (picture && props.accessibilityLabel ? 'img' : undefined)
  const {checked, selected, disabled, expanded} = (props.accessibilityState ?? {}) as Record<string, unknown>
  const hidden = props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants'
  setAttributes(element, {
    role,
    tabindex: view.name === 'RCTView' && props.accessible && (props.focusable || role) ? 0 : undefined,
    'data-testid': props.testID,
    'aria-label': props.accessibilityLabel,
    'aria-hidden': hidden || undefined,
    'aria-checked': checked,
    'aria-selected': selected,
    'aria-disabled': disabled,
    'aria-expanded': expanded,
  })
}
