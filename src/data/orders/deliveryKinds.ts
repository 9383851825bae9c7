export const DELIVERY_VARIANT_PICK_UP = "DeliveryVariant::PickUp";
