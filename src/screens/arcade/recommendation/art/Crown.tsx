import Svg, { Circle, Path } from 'react-native-svg';

/** A gold crown, drawn 0.8 times as high as it is wide. */
export const Crown = ({ size, testID }: { size: number; testID?: string }) => (
  <Svg aria-hidden width={size} height={size * 0.8} viewBox="0 0 30 24" testID={testID}>
    <Path
      d="M4.2 20.6L2.6 7.6l6.6 4.7L15 3.6l5.8 8.7 6.6-4.7-1.6 13z"
      fill="#FFCF3F"
      stroke="#C27A08"
      strokeWidth={1.2}
      strokeLinejoin="round"
    />
    <Path d="M4 17.6h22l-.5 4.2a.9.9 0 0 1-.9.8H5.4a.9.9 0 0 1-.9-.8z" fill="#E79A14" />
    <Path d="M5.6 11.6l.7 5M15 6.6v3.2" stroke="#FFF0B0" strokeWidth={1.1} strokeLinecap="round" />
    <Circle cx={2.8} cy={6.4} r={2.1} fill="#FFDF70" stroke="#C27A08" strokeWidth={0.8} />
    <Circle cx={15} cy={2.8} r={2.3} fill="#FFDF70" stroke="#C27A08" strokeWidth={0.8} />
    <Circle cx={27.2} cy={6.4} r={2.1} fill="#FFDF70" stroke="#C27A08" strokeWidth={0.8} />
    <Path d="M15 11.2l2.5 2.8-2.5 2.8-2.5-2.8z" fill="#F0364B" stroke="#A3152A" strokeWidth={0.6} />
    <Circle cx={8.6} cy={20} r={1.3} fill="#3F8CFF" />
    <Circle cx={21.4} cy={20} r={1.3} fill="#3F8CFF" />
  </Svg>
);
