// All supported browsers have it, so the build uses this instead of the copy that some packages bring along.
export default ResizeObserver;
