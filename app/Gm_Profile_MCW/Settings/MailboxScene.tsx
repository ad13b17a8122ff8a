/** A drawing: letters on their way to a mailbox in the hills. */
export function MailboxScene() {
  return (
    <svg viewBox="0 0 358 191" preserveAspectRatio="xMidYMid slice" aria-hidden="true">
      <rect width="358" height="191" fill="#c8f0ec" />
      <circle cx="225" cy="14" r="38" fill="#f3fcfb" opacity=".85" />
      <path d="M0 92q80 36 170 22t188 4v73H0z" fill="#8fe0d9" />
      <path d="M0 140q70-34 150-22t208-14v87H0z" fill="#3cc9c0" />
      <path d="M30 50q60 46 118 40M164 94q20-60 96-34t58-24" fill="none" stroke="#f3fcfb" strokeWidth="2.5" strokeLinecap="round" strokeDasharray="1 7" />
      <path d="M274 132v48M305 142v38" stroke="#12505b" strokeWidth="5" />
      <circle cx="274" cy="112" r="20" fill="#17808a" />
      <circle cx="305" cy="130" r="14" fill="#17808a" />
      <path d="M149 138h11v46h-11z" fill="#12505b" />
      <path d="M121 140v-22a22 22 0 0 1 22-22h44v44z" fill="#17808a" />
      <path d="M170 140v-25a19 19 0 0 1 39 0v25z" fill="#12505b" />
      <path d="M179 115h21v6h-21z" fill="#f3fcfb" />
      <path d="M146 98V75h15v9h-11v14z" fill="#ff7a9c" />
      <Letter x={48} y={56} turn={-10} size={0.8} />
      <Letter x={101} y={68} turn={-6} size={1} />
      <Letter x={219} y={57} turn={11} size={1.25} />
      <Letter x={288} y={46} turn={-20} size={0.85} />
      <path d="M0 176q90-22 170-10t188-6v31H0z" fill="#17808a" />
    </svg>
  );
}

function Letter({ x, y, turn, size }: { x: number; y: number; turn: number; size: number }) {
  return (
    <g transform={`translate(${x} ${y}) rotate(${turn}) scale(${size})`}>
      <path d="M-17-12h34v24h-34zl17 14 17-14" fill="#f3fcfb" stroke="#12505b" strokeWidth="2" strokeLinejoin="round" />
      <circle cy="2" r="3.6" fill="#ff7a9c" />
    </g>
  );
}
