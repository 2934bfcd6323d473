// Server ids of the three categories in the head block.

export const CategoryRecentNew = 'HOT_REDISTEXT_cG9vbF83MjVfMV~mnIDov5HkuIrmlrA';
export const CategoryMember = 'VIP_REDISTEXT_cG9vbF8wXzFf5Lya5ZGY57K-6YCJ';
export const CategoryRecentHot = 'HOT_REDISTEXT_cG9vbF80NjdfMV~mnIDov5Hng63lkKw';
