import type { ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';

type IconProps = ComponentProps<typeof Svg> & { size?: number };
type Shape = [tag: string, attributes: Partial<Record<string, string>>];

/**
 * Makes a component of an icon's shapes, in place of the package's own (babel.config.js). It draws them as one path: on
 * the phone every shape is a view, and Home's icons would be a third of its views.
 */
export default function drawIcon({ node }: { node: Shape[] }) {
  const isFilled = ([, { fill }]: Shape) => fill !== undefined;
  const outline = node.filter((shape) => !isFilled(shape)).map(pathOf);
  const dots = node.filter(isFilled).map(pathOf);

  return ({ size = 24, color = 'black', strokeWidth = 2, fill = 'none', ...view }: IconProps) => {
    const line = { stroke: color, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
    return (
      <Svg viewBox="0 0 24 24" width={size} height={size} aria-hidden {...view}>
        <Path {...line} d={outline.join('')} fill={fill} />
        {dots.length > 0 ? <Path {...line} d={dots.join('')} fill={color} /> : null}
      </Svg>
    );
  };
}

function pathOf([tag, attributes]: Shape): string {
  const { d = '', points, x1, y1, x2, y2 } = attributes;
  const at = (name: string) => Number(attributes[name]);
  switch (tag) {
    case 'path':
      // A lower-case "m" counts from where the shape before it has ended: the pen goes back to 0 0 first.
      return d.startsWith('m') ? `M0 0${d}` : d;
    case 'polyline':
      return `M${points}`;
    case 'line':
      return `M${x1} ${y1}L${x2} ${y2}`;
    case 'circle':
      return roundedBox(at('cx') - at('r'), at('cy') - at('r'), 2 * at('r'), 2 * at('r'), at('r'));
    case 'rect':
      return roundedBox(at('x'), at('y'), at('width'), at('height'), at('rx'));
    default:
      throw new Error(`An icon has a shape that can't be drawn yet: ${tag}.`);
  }
}

/** Runs clockwise, as a rectangle and a circle do: where shapes overlap, the direction decides what is filled. */
function roundedBox(x: number, y: number, width: number, height: number, r: number): string {
  const corner = (right: number, down: number) => `a${r} ${r} 0 0 1 ${right} ${down}`;
  const [across, down] = [width - 2 * r, height - 2 * r];
  return `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`;
}
