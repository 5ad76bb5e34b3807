// What the game's quality keywords make of a material. With none of them it looks as at Low.
// SHADOW_TAPS are the samples along each side of a shadow's soft edge.
#if defined(MATERIAL_QUALITY_HIGH)
#define LIT_BY_PIXEL
#define SHADOW_TAPS 4
#elif defined(MATERIAL_QUALITY_MEDIUM)
#define LIT_BY_PIXEL
#define SHADOW_TAPS 2
#endif
