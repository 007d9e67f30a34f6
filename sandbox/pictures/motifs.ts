/** The things that events are about, each drawn around 0/0 within 200 to every side, in one flat style. */
export const MOTIFS = {
  saltBread: `
    <ellipse cx="0" cy="120" rx="185" ry="30" fill="#0002"/>
    <g transform="rotate(-12)">
      <path d="M-170 60C-150-50-70-90 0-90S150-50 170 60C130 100 60 110 0 110S-130 100-170 60Z" fill="#E3A04F"/>
      <path d="M-62-76C-96-20-96 60-62 104M0-90C-24-20-24 60 0 110M62-76C96-20 96 60 62 104" stroke="#C47F32" stroke-width="10" fill="none" stroke-linecap="round"/>
      <g fill="#FFF8E8"><rect x="-40" y="-62" width="14" height="14" rx="4"/><rect x="18" y="-48" width="14" height="14" rx="4"/><rect x="-92" y="-22" width="12" height="12" rx="4"/><rect x="76" y="-26" width="14" height="14" rx="4"/><rect x="-8" y="-14" width="12" height="12" rx="4"/></g>
    </g>`,
  loaf: `
    <ellipse cx="0" cy="132" rx="180" ry="24" fill="#0002"/>
    <path d="M-150-20C-190-90-120-130-70-110-40-150 40-150 70-110 120-130 190-90 150-20V110Q150 130 130 130H-130Q-150 130-150 110Z" fill="#C98543"/>
    <path d="M-120-14C-150-70-100-98-60-80-36-112 36-112 60-80 100-98 150-70 120-14V88Q120 100 108 100H-108Q-120 100-120 88Z" fill="#FBE3B8"/>
    <circle cx="-48" cy="20" r="9" fill="#EFCB92"/><circle cx="30" cy="-24" r="11" fill="#EFCB92"/><circle cx="60" cy="46" r="8" fill="#EFCB92"/>`,
  cake: `
    <ellipse cx="0" cy="140" rx="190" ry="26" fill="#0002"/>
    <rect x="-140" y="-20" width="280" height="150" rx="24" fill="#FFF6EE"/>
    <rect x="-140" y="44" width="280" height="30" fill="#F58BA0"/>
    <path d="M-140 4Q-140-30-104-30H104Q140-30 140 4C120 34 100 34 84 8 66 40 44 40 26 8 10 40-14 40-30 8-48 40-70 40-88 8-104 34-126 34-140 4Z" fill="#FFD3DC"/>
    <g fill="#E5364F"><path d="M-70-30C-104-70-84-100-60-92-36-100-16-70-50-30Z"/><path d="M-10-30C-44-78-20-110 0-100 20-110 44-78 10-30Z"/><path d="M50-30C16-70 36-100 60-92 84-100 104-70 70-30Z"/></g>
    <g fill="#4FA35B"><path d="M-74-94l14 12 14-12-14-8Z"/><path d="M-16-102l16 14 16-14-16-10Z"/><path d="M46-94l14 12 14-12-14-8Z"/></g>`,
  cookies: `
    <ellipse cx="0" cy="138" rx="180" ry="26" fill="#0002"/>
    <g><circle cx="-76" cy="50" r="84" fill="#D79A57"/><circle cx="84" cy="58" r="78" fill="#C98543"/><circle cx="6" cy="-48" r="92" fill="#E5AE6C"/></g>
    <g fill="#6B3F23"><circle cx="-26" cy="-84" r="13"/><circle cx="36" cy="-58" r="15"/><circle cx="-10" cy="-22" r="12"/><circle cx="-118" cy="44" r="13"/><circle cx="-74" cy="88" r="12"/><circle cx="98" cy="36" r="12"/><circle cx="76" cy="92" r="14"/><circle cx="128" cy="76" r="10"/></g>`,
  coffee: `
    <ellipse cx="0" cy="136" rx="180" ry="26" fill="#0002"/>
    <ellipse cx="0" cy="118" rx="160" ry="24" fill="#F3E9DE"/>
    <path d="M112-20C180-30 184 70 96 66" stroke="#FFFFFF" stroke-width="24" fill="none"/>
    <path d="M-120-50H120C120 50 84 116 0 116S-120 50-120-50Z" fill="#FFFFFF"/>
    <ellipse cx="0" cy="-50" rx="120" ry="32" fill="#F3E9DE"/><ellipse cx="0" cy="-48" rx="104" ry="25" fill="#7A4A2B"/>
    <path d="M0-28C-34-44-30-64-12-62-4-62 0-56 0-54 0-56 4-62 12-62 30-64 34-44 0-28Z" fill="#F1D9BC"/>
    <path d="M-40-100q-18-26 0-50t0-46M30-100q-18-26 0-50t0-46" stroke="#FFFFFFB0" stroke-width="12" fill="none" stroke-linecap="round"/>`,
  icedDrink: `
    <ellipse cx="0" cy="170" rx="110" ry="18" fill="#0002"/>
    <path d="M30-190L8-90" stroke="#E5476B" stroke-width="16" stroke-linecap="round"/>
    <path d="M-90-110H90L66 150Q64 168 46 168H-46Q-64 168-66 150Z" fill="#FFFFFFB8"/>
    <path d="M-82-40H82L64 142Q62 156 46 156H-46Q-62 156-64 142Z" fill="#8BCB7B"/>
    <path d="M-82-40H82L77 14C40 40-30-10-76 26Z" fill="#FFF8E8"/>
    <g fill="#FFFFFF99"><rect x="-50" y="20" width="42" height="42" rx="10" transform="rotate(-14 -30 40)"/><rect x="8" y="62" width="42" height="42" rx="10" transform="rotate(18 30 80)"/></g>
    <rect x="-104" y="-126" width="208" height="26" rx="13" fill="#FFFFFF"/>`,
  soup: `
    <ellipse cx="0" cy="140" rx="180" ry="26" fill="#0002"/>
    <path d="M-170-30H170C166 70 110 136 0 136S-166 70-170-30Z" fill="#3E3A39"/>
    <ellipse cx="0" cy="-30" rx="170" ry="46" fill="#55504E"/><ellipse cx="0" cy="-28" rx="148" ry="36" fill="#F2E2C4"/>
    <g fill="#C9835B"><ellipse cx="-56" cy="-34" rx="36" ry="13"/><ellipse cx="40" cy="-22" rx="40" ry="14"/></g>
    <g fill="#58A55C"><rect x="-20" y="-52" width="26" height="9" rx="4"/><rect x="66" y="-46" width="26" height="9" rx="4" transform="rotate(20 80 -42)"/><rect x="-100" y="-24" width="24" height="9" rx="4"/></g>
    <path d="M-50-90q-18-26 0-50t0-40M10-96q-18-26 0-50t0-40M70-90q-18-26 0-50t0-40" stroke="#FFFFFFB0" stroke-width="12" fill="none" stroke-linecap="round"/>`,
  chicken: `
    <ellipse cx="0" cy="136" rx="190" ry="26" fill="#0002"/>
    <path d="M-170 30H170L140 134H-140Z" fill="#E5476B"/><path d="M-100 30l-14 104M-30 30l-6 104M40 30l4 104M110 30l14 104" stroke="#FFFFFF88" stroke-width="14"/>
    <g fill="#D98A3A"><path d="M-150 34C-170-50-110-90-66-60-40-40-52 20-80 34Z"/><path d="M-60 34C-90-80-20-120 24-90 60-60 40 20 10 34Z"/><path d="M30 34C20-50 80-84 120-58 156-30 150 20 130 34Z"/></g>
    <g fill="#FBEBD0"><rect x="-12" y="-150" width="22" height="62" rx="11" transform="rotate(12 0 -120)"/><rect x="118" y="-112" width="20" height="58" rx="10" transform="rotate(28 128 -84)"/></g>
    <g fill="#F0B264"><circle cx="-110" cy="-24" r="10"/><circle cx="-24" cy="-44" r="12"/><circle cx="84" cy="-16" r="10"/></g>`,
  burger: `
    <ellipse cx="0" cy="142" rx="180" ry="24" fill="#0002"/>
    <path d="M-150 84H150V104Q150 140 114 140H-114Q-150 140-150 104Z" fill="#E0A04E"/><rect x="-160" y="44" width="320" height="46" rx="23" fill="#7A4326"/>
    <path d="M-150 26H150L112 66 84 34Z" fill="#FFC94A"/><path d="M-166 20Q-166-2-146-2H146Q166-2 166 20 150 44 128 26 104 48 80 26 54 48 28 26 0 48-28 26-54 48-80 26-104 48-128 26-150 44-166 20Z" fill="#7CC46B"/>
    <rect x="-150" y="-28" width="300" height="30" rx="15" fill="#E5533D"/><path d="M-150-26C-150-110-80-146 0-146S150-110 150-26Z" fill="#E9AC58"/>
    <g fill="#FFF3D6"><ellipse cx="-66" cy="-88" rx="12" ry="7" transform="rotate(-24 -66 -88)"/><ellipse cx="-6" cy="-112" rx="12" ry="7"/><ellipse cx="58" cy="-92" rx="12" ry="7" transform="rotate(22 58 -92)"/><ellipse cx="-100" cy="-52" rx="11" ry="6" transform="rotate(-30 -100 -52)"/><ellipse cx="0" cy="-66" rx="12" ry="7"/><ellipse cx="102" cy="-54" rx="11" ry="6" transform="rotate(28 102 -54)"/></g>`,
  orange: `
    <ellipse cx="0" cy="136" rx="180" ry="24" fill="#0002"/>
    <circle cx="-66" cy="34" r="100" fill="#F58A2C"/><circle cx="-98" cy="-2" r="24" fill="#FFFFFF40"/><path d="M-66-66V-92" stroke="#6B8E3D" stroke-width="12" stroke-linecap="round"/><path d="M-62-88C-30-140 30-130 44-112 20-76-30-70-62-88Z" fill="#6DB04F"/>
    <circle cx="92" cy="58" r="78" fill="#F7A23B"/><circle cx="92" cy="58" r="66" fill="#FFF3D6"/><circle cx="92" cy="58" r="58" fill="#FFB347"/>
    <path d="M92 0V116M34 58H150M51 17L133 99M133 17L51 99" stroke="#FFF3D6" stroke-width="8"/>`,
  pizza: `
    <ellipse cx="0" cy="150" rx="170" ry="22" fill="#0002"/>
    <path d="M-160-90C-80-150 80-150 160-90L20 140Q0 164-20 140Z" fill="#D9953F"/>
    <path d="M-132-76C-66-116 66-116 132-76L14 122Q0 140-14 122Z" fill="#FFD873"/>
    <g fill="#D8432F"><circle cx="-48" cy="-56" r="25"/><circle cx="46" cy="-44" r="25"/><circle cx="-4" cy="30" r="23"/></g>
    <g fill="#4FA35B"><path d="M-8-78q18-18 34 0-16 18-34 0Z"/><path d="M-56 0q16-16 30 0-14 16-30 0Z"/><path d="M28 14q14-14 28 0-14 14-28 0Z"/></g>`,
  sushi: `
    <path d="M-180 84H180V108Q180 124 164 124H-164Q-180 124-180 108Z" fill="#B98250"/><path d="M-140 124h40v24h-40zM100 124h40v24h-40z" fill="#9A683B"/>
    <g fill="#FFFDF7"><rect x="-160" y="10" width="140" height="76" rx="34"/><rect x="20" y="10" width="140" height="76" rx="34"/></g>
    <path d="M-172 26C-170-36-120-62-84-60-40-60-10-30-10 24-50 0-130 0-172 26Z" fill="#FF8A5C"/><path d="M8 26C10-36 60-62 96-60 140-60 170-30 170 24 130 0 50 0 8 26Z" fill="#F3C34B"/>
    <path d="M-130-36q20 10 22 36M-92-54q20 16 22 52M-52-46q16 14 18 44" stroke="#FFE3D4" stroke-width="9" fill="none" stroke-linecap="round"/><rect x="78" y="-62" width="28" height="146" fill="#2F4A3C"/>`,
  gelato: `
    <path d="M-74 10H74L12 178Q0 200-12 178Z" fill="#E0A458"/><path d="M-50 40L40 110M-20 30L56 70M50 40L-40 110M20 30L-56 70" stroke="#C4843A" stroke-width="7"/>
    <circle cx="-46" cy="-30" r="62" fill="#FFC2D1"/><circle cx="48" cy="-30" r="62" fill="#B9E4C9"/><circle cx="0" cy="-106" r="64" fill="#FFF3D6"/>
    <rect x="-96" y="0" width="192" height="24" rx="12" fill="#D1924A"/>
    <circle cx="8" cy="-176" r="17" fill="#E5364F"/><path d="M10-190q8-22 28-22" stroke="#4FA35B" stroke-width="6" fill="none"/>`,
  flowers: `
    <path d="M-100 20L100 20 40 186H-40Z" fill="#FFF6EE"/><path d="M-100 20L0 110 100 20 40 186H-40Z" fill="#F6D7C3"/><rect x="-44" y="92" width="88" height="20" rx="10" fill="#E5476B"/>
    <g stroke="#4FA35B" stroke-width="10" stroke-linecap="round"><path d="M-66 20L-80-50M0 20V-90M66 20L82-50"/></g>
    <g><g fill="#F58BA0"><circle cx="-110" cy="-70" r="30"/><circle cx="-60" cy="-70" r="30"/><circle cx="-85" cy="-96" r="30"/><circle cx="-85" cy="-46" r="30"/></g><circle cx="-85" cy="-70" r="19" fill="#FFE08A"/>
    <g fill="#FFFFFF"><circle cx="-30" cy="-118" r="34"/><circle cx="30" cy="-118" r="34"/><circle cx="0" cy="-148" r="34"/><circle cx="0" cy="-88" r="34"/></g><circle cx="0" cy="-118" r="22" fill="#F6B73C"/>
    <g fill="#B79CED"><circle cx="60" cy="-66" r="30"/><circle cx="110" cy="-66" r="30"/><circle cx="85" cy="-92" r="30"/><circle cx="85" cy="-42" r="30"/></g><circle cx="85" cy="-66" r="19" fill="#FFE08A"/></g>`,
  scissors: `
    <g transform="rotate(20)" stroke-linecap="round"><path d="M-10-170L36 60M10-170L-36 60" stroke="#E8EDF2" stroke-width="26"/><circle cx="0" cy="-26" r="11" fill="#8795A5"/>
    <circle cx="-52" cy="108" r="44" fill="none" stroke="#E5476B" stroke-width="24"/><circle cx="52" cy="108" r="44" fill="none" stroke="#E5476B" stroke-width="24"/></g>
    <g transform="translate(-96 -20) rotate(-18)"><rect x="-30" y="-120" width="34" height="240" rx="14" fill="#3F4C5C"/>
    <path d="M4-106h38M4-84h38M4-62h38M4-40h38M4-18h38M4 4h38M4 26h38M4 48h38M4 70h38M4 92h38" stroke="#3F4C5C" stroke-width="9"/></g>`,
  nailPolish: `
    <ellipse cx="0" cy="152" rx="170" ry="20" fill="#0002"/>
    <g><rect x="-128" y="-130" width="56" height="130" rx="16" fill="#3F3A45"/><path d="M-150 24Q-150 0-126 0H-74Q-50 0-50 24V130Q-50 150-70 150H-130Q-150 150-150 130Z" fill="#E5476B"/></g>
    <g><rect x="-28" y="-150" width="56" height="130" rx="16" fill="#3F3A45"/><path d="M-50 4Q-50-20-26-20H26Q50-20 50 4V130Q50 150 30 150H-30Q-50 150-50 130Z" fill="#F6B7A8"/></g>
    <g><rect x="72" y="-130" width="56" height="130" rx="16" fill="#3F3A45"/><path d="M50 24Q50 0 74 0H126Q150 0 150 24V130Q150 150 130 150H70Q50 150 50 130Z" fill="#8E7BD6"/></g>
    <path d="M-128 40v60M-28 24v70M72 40v60" stroke="#FFFFFF88" stroke-width="10" stroke-linecap="round"/>`,
  yoga: `
    <ellipse cx="0" cy="142" rx="190" ry="24" fill="#6CB8A6"/>
    <circle cx="0" cy="-118" r="42" fill="#F7CFAF"/><path d="M-44-120C-44-180 44-180 44-120 20-140-20-140-44-120Z" fill="#4A3428"/><circle cx="0" cy="-174" r="20" fill="#4A3428"/>
    <path d="M-46-64Q0-84 46-64L34 70H-34Z" fill="#E5476B"/>
    <path d="M-44-56L-120 40M44-56L120 40" stroke="#F7CFAF" stroke-width="24" stroke-linecap="round"/>
    <path d="M-30 66C-130 60-170 120-120 130H120C170 120 130 60 30 66Z" fill="#3F4C7A"/><path d="M-60 122H60" stroke="#F7CFAF" stroke-width="22" stroke-linecap="round"/>`,
  dumbbell: `
    <ellipse cx="0" cy="112" rx="190" ry="22" fill="#0002"/>
    <g transform="rotate(-14)"><rect x="-100" y="-16" width="200" height="32" rx="12" fill="#B9C4D0"/>
    <rect x="-150" y="-90" width="58" height="180" rx="20" fill="#33415C"/><rect x="92" y="-90" width="58" height="180" rx="20" fill="#33415C"/>
    <rect x="-190" y="-56" width="44" height="112" rx="18" fill="#E5476B"/><rect x="146" y="-56" width="44" height="112" rx="18" fill="#E5476B"/></g>`,
  dog: `
    <ellipse cx="0" cy="150" rx="150" ry="20" fill="#0002"/>
    <path d="M-90 150C-100 50-50 20 0 20S100 50 90 150Z" fill="#F2D3A7"/>
    <circle cx="0" cy="-40" r="104" fill="#F8DFB9"/>
    <path d="M-92-100C-160-120-170-20-124 20-96 10-84-40-92-100ZM92-100C160-120 170-20 124 20 96 10 84-40 92-100Z" fill="#C98543"/>
    <circle cx="-38" cy="-54" r="12" fill="#3A2B22"/><circle cx="38" cy="-54" r="12" fill="#3A2B22"/><ellipse cx="0" cy="-16" rx="20" ry="14" fill="#3A2B22"/>
    <path d="M-28 8Q-14 26 0 8 14 26 28 8" stroke="#3A2B22" stroke-width="7" fill="none" stroke-linecap="round"/><path d="M-12 20h24v14q-12 18-24 0Z" fill="#F58BA0"/>
    <rect x="-62" y="52" width="124" height="22" rx="11" fill="#E5476B"/><circle cx="0" cy="82" r="15" fill="#FFD873"/>`,
  shirt: `
    <path d="M-60-120L-170-60-130 20-96 4V140Q-96 156-80 156H80Q96 156 96 140V4L130 20 170-60 60-120C40-80-40-80-60-120Z" fill="#FFFFFF"/>
    <path d="M-60-120L0-30 60-120 34-132 0-84-34-132Z" fill="#DCE7F5"/><path d="M0-30V156" stroke="#DCE7F5" stroke-width="8"/>
    <g fill="#8FA8C8"><circle cx="16" cy="10" r="7"/><circle cx="16" cy="60" r="7"/><circle cx="16" cy="110" r="7"/></g>
    <g fill="#FFFFFFC0"><circle cx="-150" cy="96" r="26"/><circle cx="150" cy="80" r="34"/><circle cx="166" cy="136" r="18"/><circle cx="-176" cy="46" r="15"/></g>`,
  books: `
    <ellipse cx="0" cy="142" rx="180" ry="20" fill="#0002"/>
    <rect x="-150" y="90" width="300" height="50" rx="10" fill="#3F6EA8"/><rect x="-130" y="40" width="260" height="50" rx="10" fill="#F6B73C"/><rect x="-142" y="100" width="24" height="30" fill="#FFFFFF88"/><rect x="-122" y="50" width="24" height="30" fill="#FFFFFF88"/>
    <path d="M0 20C-40-14-110-20-160-4V-116C-110-132-40-126 0-92 40-126 110-132 160-116V-4C110-20 40-14 0 20Z" fill="#FFFDF5"/>
    <path d="M0-92V20" stroke="#E5D9C3" stroke-width="7"/><path d="M-130-82q50-10 100 10M-130-50q50-10 100 10M130-82q-50-10-100 10M130-50q-50-10-100 10" stroke="#D8CBB2" stroke-width="8" fill="none" stroke-linecap="round"/>`,
  talk: `
    <path d="M-170-120Q-170-150-140-150H40Q70-150 70-120V-20Q70 10 40 10H-60L-110 56V10H-140Q-170 10-170-20Z" fill="#FFFFFF"/>
    <path d="M-130-104H30M-130-70H30M-130-36H-30" stroke="#D4DDE8" stroke-width="14" stroke-linecap="round"/>
    <path d="M170 0Q170-30 140-30H90V-20Q90 30 40 30H-20V96Q-20 126 10 126H70L116 166V126H140Q170 126 170 96Z" fill="#E5476B"/>
    <path d="M76 104C30 70 38 40 58 38 70 37 76 46 76 52 76 46 82 37 94 38 114 40 122 70 76 104Z" fill="#FFFFFF"/>`,
  bicycle: `
    <g fill="none" stroke="#33415C" stroke-width="16"><circle cx="-108" cy="62" r="76"/><circle cx="108" cy="62" r="76"/></g>
    <path d="M-108 62L-46-56H62L108 62M-46-56L0 62H-108M0 62L62-56" stroke="#E5476B" stroke-width="16" fill="none" stroke-linejoin="round" stroke-linecap="round"/>
    <path d="M62-56L48-108H92M-46-56L-58-92" stroke="#33415C" stroke-width="14" fill="none" stroke-linecap="round"/><rect x="-92" y="-108" width="70" height="22" rx="11" fill="#33415C"/><circle cx="0" cy="62" r="17" fill="#FFD873"/>`,
  glasses: `
    <ellipse cx="0" cy="104" rx="170" ry="18" fill="#0002"/>
    <circle cx="-92" cy="0" r="76" fill="#CDE8F6"/><circle cx="92" cy="0" r="76" fill="#CDE8F6"/>
    <g fill="none" stroke="#6B4A35" stroke-width="20"><circle cx="-92" cy="0" r="76"/><circle cx="92" cy="0" r="76"/><path d="M-20-20Q0-40 20-20"/><path d="M-166-16L-190-60M166-16L190-60" stroke-linecap="round"/></g>
    <path d="M-124-14l34-34M62-14l34-34" stroke="#FFFFFF" stroke-width="14" stroke-linecap="round"/>`,
  camera: `
    <ellipse cx="0" cy="136" rx="180" ry="20" fill="#0002"/>
    <path d="M-60-100H60L80-60H-80Z" fill="#3E4A5E"/><rect x="-170" y="-66" width="340" height="196" rx="32" fill="#4C5A72"/><rect x="-170" y="-20" width="340" height="34" fill="#F2E2C4"/>
    <circle cx="0" cy="34" r="86" fill="#EEF2F7"/><circle cx="0" cy="34" r="66" fill="#2B3446"/><circle cx="0" cy="34" r="38" fill="#5C7FB5"/><circle cx="-18" cy="14" r="13" fill="#FFFFFFC0"/><circle cx="126" cy="-42" r="13" fill="#E5476B"/>`,
  pencil: `
    <rect x="-150" y="-110" width="240" height="270" rx="20" fill="#FFFFFF"/><path d="M-110-60H50M-110-14H50M-110 32H10M-110 78H-10" stroke="#D4DDE8" stroke-width="13" stroke-linecap="round"/>
    <g transform="translate(74 20) rotate(30)"><rect x="-26" y="-150" width="52" height="220" fill="#F6B73C"/><rect x="-26" y="-182" width="52" height="36" rx="12" fill="#F58BA0"/><path d="M-26 70H26L0 130Z" fill="#FBE3B8"/><path d="M-10 106H10L0 130Z" fill="#33415C"/><path d="M0-146V70" stroke="#E09E22" stroke-width="10"/></g>`,
  market: `
    <ellipse cx="0" cy="150" rx="190" ry="20" fill="#0002"/>
    <path d="M-140-30V146M140-30V146" stroke="#B98250" stroke-width="16"/><rect x="-160" y="56" width="320" height="90" rx="12" fill="#D9A066"/>
    <path d="M-150-130H150L180-30H-180Z" fill="#FFFFFF"/><path d="M-150-130H-90L-108-30H-180ZM-30-130H30L36-30H-36ZM90-130H150L180-30H108Z" fill="#E5476B"/>
    <path d="M-180-30a36 24 0 0 0 72 0 36 24 0 0 0 72 0 36 24 0 0 0 72 0 36 24 0 0 0 72 0 36 24 0 0 0 72 0Z" fill="#F7E3D3"/>
    <g><circle cx="-104" cy="44" r="24" fill="#F08A3C"/><circle cx="-58" cy="44" r="24" fill="#F08A3C"/><circle cx="0" cy="42" r="26" fill="#8BCB7B"/><circle cx="56" cy="44" r="24" fill="#E5364F"/><circle cx="104" cy="44" r="24" fill="#E5364F"/></g>`,
  wave: `
    <circle cx="96" cy="-96" r="56" fill="#FFD873"/>
    <path d="M-190 70C-150-90-20-140 60-70 100-30 70 20 30 6 60-30 10-60-20-20-50 30 40 90 190 50V150H-190Z" fill="#4BA3D3"/>
    <path d="M-190 110C-110 70-60 140 10 110S130 80 190 110V170H-190Z" fill="#8FD0EE"/>
    <g transform="translate(-70 -10) rotate(24)"><ellipse cx="0" cy="0" rx="26" ry="126" fill="#FFF6EE"/><path d="M0-120V120" stroke="#E5476B" stroke-width="10"/></g>`,
  house: `
    <ellipse cx="0" cy="148" rx="180" ry="18" fill="#0002"/>
    <path d="M-180-10L0-150 180-10 158 16 0-108-158 16Z" fill="#C65B4A"/><path d="M-130-4L0-108 130-4V146H-130Z" fill="#FFF6EA"/>
    <rect x="-32" y="44" width="64" height="102" rx="8" fill="#9A683B"/><circle cx="16" cy="98" r="6" fill="#FFD873"/><rect x="-106" y="20" width="54" height="54" rx="8" fill="#A9D8F0"/><rect x="52" y="20" width="54" height="54" rx="8" fill="#A9D8F0"/>
    <path d="M-79 20v54M-106 47h54M79 20v54M52 47h54" stroke="#FFFFFF" stroke-width="6"/>`,
  phone: `
    <ellipse cx="0" cy="176" rx="110" ry="14" fill="#0002"/>
    <rect x="-92" y="-180" width="184" height="352" rx="34" fill="#33415C"/><rect x="-76" y="-152" width="152" height="296" rx="14" fill="#F4F8FF"/>
    <rect x="-56" y="-128" width="112" height="84" rx="14" fill="#F58BA0"/><path d="M0-64C-34-88-24-110-8-106-2-104 0-100 0-98 0-100 2-104 8-106 24-110 34-88 0-64Z" fill="#FFFFFF"/>
    <path d="M-56-18H56M-56 12H26" stroke="#C7D4E6" stroke-width="13" stroke-linecap="round"/><rect x="-56" y="72" width="112" height="42" rx="21" fill="#E5476B"/>`,
} as const;

/**
 * A name from the table above, so a drawing added there can be used at once by the pictures and
 * stickers that take a `Motif`. The values are bare SVG fragments: they need a parent that moves
 * and scales them. Staying within 200 of 0/0 is what lets callers work with fixed scales: 0.46 on
 * a shelf makes that reach 92, 0.36 on a sticker makes it 72. Later shapes cover earlier ones,
 * which is why the ground shadows stand first. The fragments carry no ids, so one picture can
 * repeat the same drawing six times without a clash.
 */
export type Motif = keyof typeof MOTIFS;
