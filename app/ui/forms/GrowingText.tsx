import { type ComponentProps, useLayoutEffect, useRef } from 'react';

/** Safari before version 26.2 ignores the style that lets text fields grow. */
const growsByStyle = CSS.supports('field-sizing', 'content');

function fitToText(field: HTMLTextAreaElement): void {
  const { style, offsetHeight } = field;
  // Without the margin, the page would be shorter while the text is measured, and would scroll.
  style.marginBottom = `${offsetHeight}px`;
  style.height = '0';
  style.height = `${field.scrollHeight}px`;
  style.marginBottom = '';
}

/** A text field without a label that grows with its text. */
export function GrowingText(props: ComponentProps<'textarea'>) {
  const field = useRef<HTMLTextAreaElement>(null);

  useLayoutEffect(() => {
    if (growsByStyle) return;
    const fit = () => fitToText(field.current!);
    fit();
    // The width changes if the phone is turned, and if a sheet with the field opens.
    const resizes = new ResizeObserver(fit);
    resizes.observe(field.current!);
    return () => resizes.disconnect();
  }, [props.value]);

  return <textarea ref={field} dir="auto" {...props} />;
}
