// Colours of the white theme. An index has the same role in both themes; the roles are noted here.
export const baseColorWhite: readonly string[] = [
  'rgb(29, 25, 21)', // 0 main text, names, active tabs; with an alpha every faint fill
  'rgb(37, 33, 29)', // 1 strong text of headings, counters, time labels
  'rgb(42, 38, 33)', // 2 section titles in serif
  'rgb(46, 41, 37)', // 3 titles, running text, back icons
  'rgb(58, 52, 47)', // 4 large figures in headers
  'rgb(66, 60, 54)', // 5 names in lists, cancel
  'rgb(78, 72, 66)', // 6 author lines, follow buttons
  'rgb(86, 80, 74)', // 7 inactive tabs, names over reviews
  'rgb(100, 94, 87)', // 8 small second lines, counts
  'rgb(103, 96, 90)', // 9 subtitles, times, icons at rest
  'rgb(128, 121, 114)', // 10 faint text: footers, search hints
  'rgb(137, 129, 123)', // 11 jump arrows, magnifier
  'rgb(178, 171, 164)', // 12 unchecked marks, dividers in text
  'rgb(212, 204, 197)',
  'rgb(229, 222, 216)', // 14 ground of the topic banner
  'rgb(255, 255, 255)', // 15 text over coloured headers, white in both themes
  'rgb(246, 243, 239)', // 16 ground of a block inside a dialog
  'rgb(198, 27, 59)', // 17 the red
  'rgb(153, 85, 21)', // 18 spare accent, amber
  'rgb(48, 114, 82)', // 19 spare accent, green
  'rgb(82, 101, 135)', // 20 links
  'rgb(31, 27, 22)', // 21 to 99: steps of the same greys
  'rgb(33, 29, 24)',
  'rgb(35, 31, 26)',
  'rgb(38, 33, 29)',
  'rgb(40, 36, 31)',
  'rgb(42, 38, 33)',
  'rgb(45, 40, 35)',
  'rgb(47, 43, 38)',
  'rgb(49, 45, 40)',
  'rgb(52, 47, 42)',
  'rgb(54, 50, 44)',
  'rgb(56, 52, 47)',
  'rgb(59, 54, 49)',
  'rgb(61, 57, 52)',
  'rgb(64, 59, 54)',
  'rgb(66, 62, 56)',
  'rgb(69, 64, 59)',
  'rgb(71, 67, 61)',
  'rgb(74, 69, 64)',
  'rgb(76, 72, 66)',
  'rgb(79, 74, 69)',
  'rgb(81, 77, 71)',
  'rgb(84, 79, 74)',
  'rgb(87, 82, 76)',
  'rgb(89, 84, 79)',
  'rgb(92, 87, 81)',
  'rgb(95, 90, 84)',
  'rgb(97, 92, 87)',
  'rgb(100, 95, 89)',
  'rgb(102, 98, 92)',
  'rgb(105, 100, 94)',
  'rgb(108, 103, 97)',
  'rgb(111, 106, 100)',
  'rgb(113, 108, 102)',
  'rgb(116, 111, 105)',
  'rgb(119, 114, 108)',
  'rgb(122, 116, 111)',
  'rgb(124, 119, 113)',
  'rgb(127, 122, 116)',
  'rgb(130, 125, 119)',
  'rgb(133, 128, 121)',
  'rgb(135, 130, 124)',
  'rgb(138, 133, 127)',
  'rgb(141, 136, 130)',
  'rgb(144, 139, 133)',
  'rgb(147, 142, 135)',
  'rgb(150, 144, 138)',
  'rgb(153, 147, 141)',
  'rgb(155, 150, 144)',
  'rgb(158, 153, 147)',
  'rgb(161, 156, 150)',
  'rgb(164, 159, 152)',
  'rgb(167, 162, 155)',
  'rgb(170, 165, 158)',
  'rgb(173, 168, 161)',
  'rgb(176, 170, 164)',
  'rgb(179, 173, 167)',
  'rgb(182, 176, 170)',
  'rgb(185, 179, 173)',
  'rgb(188, 182, 176)',
  'rgb(191, 185, 179)',
  'rgb(194, 188, 182)',
  'rgb(197, 191, 185)',
  'rgb(200, 194, 188)',
  'rgb(203, 197, 191)',
  'rgb(206, 200, 194)',
  'rgb(209, 203, 197)',
  'rgb(212, 206, 200)',
  'rgb(215, 209, 203)',
  'rgb(218, 212, 206)',
  'rgb(221, 215, 209)',
  'rgb(224, 219, 212)',
  'rgb(227, 222, 215)',
  'rgb(230, 225, 218)',
  'rgb(234, 228, 221)',
  'rgb(237, 231, 224)',
  'rgb(240, 234, 227)',
  'rgb(243, 237, 230)',
  'rgb(246, 240, 233)',
  'rgb(247, 244, 239)', // 100 page, sheet, tab bar
  'rgb(255, 255, 255)', // 101 card
  'rgb(235, 231, 225)', // 102 chip, tag
  'rgb(252, 250, 247)', // 103 bar, classic store list
  'rgb(242, 238, 233)', // 104 pressed row
  'rgb(248, 239, 234)',
  'rgb(232, 228, 223)', // 106 line inside a card
  'rgb(221, 216, 210)',
  'rgb(235, 231, 226)',
  'rgb(224, 220, 214)', // 109 hairline under a bar
  'rgb(233, 228, 223)', // 110 picture not there yet
  'rgb(240, 236, 231)', // 111 neutral button
  'rgb(226, 221, 215)', // 112 to 149: steps of the same greys
  'rgb(225, 220, 213)',
  'rgb(224, 218, 212)',
  'rgb(223, 217, 210)',
  'rgb(221, 216, 209)',
  'rgb(220, 214, 208)',
  'rgb(219, 213, 206)',
  'rgb(217, 212, 205)',
  'rgb(216, 210, 204)',
  'rgb(215, 209, 202)',
  'rgb(213, 208, 201)',
  'rgb(212, 206, 200)',
  'rgb(211, 205, 198)',
  'rgb(209, 204, 197)',
  'rgb(208, 202, 196)',
  'rgb(207, 201, 195)',
  'rgb(205, 200, 193)',
  'rgb(204, 198, 192)',
  'rgb(203, 197, 191)',
  'rgb(201, 196, 189)',
  'rgb(200, 195, 188)',
  'rgb(199, 193, 187)',
  'rgb(198, 192, 185)',
  'rgb(196, 191, 184)',
  'rgb(195, 189, 183)',
  'rgb(194, 188, 182)',
  'rgb(192, 187, 180)',
  'rgb(191, 185, 179)',
  'rgb(190, 184, 178)',
  'rgb(188, 183, 176)',
  'rgb(187, 182, 175)',
  'rgb(186, 180, 174)',
  'rgb(185, 179, 173)',
  'rgb(183, 178, 171)',
  'rgb(182, 176, 170)',
  'rgb(181, 175, 169)',
  'rgb(179, 174, 168)',
  'rgb(178, 173, 166)',
  'rgb(29, 24, 20)', // 150 to 157: texts of a card on the other theme's ground, from main to secondary
  'rgb(40, 35, 30)',
  'rgb(50, 45, 40)',
  'rgb(60, 55, 50)',
  'rgb(71, 65, 60)',
  'rgb(82, 76, 70)',
  'rgb(93, 87, 81)',
  'rgb(103, 97, 91)',
];
