/*
 * Tells how a part is applied; DeliveredPart casts a bundle's number straight to it, so the values
 * must stay.
 */
namespace Vardholm.Client;

public enum CustoType
{
    IMAGE,
    MULTILAYERIMAGE,
    COLOR = 3,
}
