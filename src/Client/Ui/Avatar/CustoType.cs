namespace Vardholm.Client;

public enum CustoType
{
    IMAGE,
    MULTILAYERIMAGE,
    ANIMATEDIMAGE,
    COLOR,
}
